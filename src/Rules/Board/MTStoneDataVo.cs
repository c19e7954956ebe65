namespace Yunfan.Rules;

/// <summary>A gem at a cell.</summary>
public readonly record struct MTStoneDataVo(CellPos pPos, MTCellInfo pCellInfo);
