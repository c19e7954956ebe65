namespace Yunfan.Game;

/// <summary>The ranks of items, by the colour of their frames.</summary>
public enum TableItemRankEnum { green = 1, blue = 2, purple = 3, orange = 4, red = 5, super = 6 }
