export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Shares out a square among rectangles: rows of about the same height, filled from the left. */
export class Shelves {
  private rows: { y: number; height: number; x: number }[] = [];
  private bottom = 0;
  /** A game's pictures come again with its next table, and fit where they were. */
  private holes: Place[] = [];
  private taken = 0;

  constructor(private side: number) {}

  /** Nothing when there is no room. */
  take(width: number, height: number): Place | undefined {
    const place = this.hole(width, height) ?? this.inRow(width, height);
    if (place) this.taken++;
    return place;
  }

  give(place: Place): void {
    this.holes.push(place);
    if (--this.taken > 0) return;
    this.rows = [];
    this.holes = [];
    this.bottom = 0;
  }

  private hole(width: number, height: number): Place | undefined {
    const index = this.holes.findIndex(hole => hole.width === width && hole.height === height);
    return index < 0 ? undefined : this.holes.splice(index, 1)[0];
  }

  private inRow(width: number, height: number): Place | undefined {
    let row = this.rows.find(
      r => r.height >= height && r.height <= height * 1.3 + 4 && r.x + width <= this.side,
    );
    if (!row) {
      if (this.bottom + height > this.side) return;
      row = { y: this.bottom, height, x: 0 };
      this.rows.push(row);
      this.bottom += height;
    }
    row.x += width;
    return { x: row.x - width, y: row.y, width, height };
  }
}
