namespace Yunfan.Rules;

/// <summary>From a moment of the battle on, the special gem of one kind in one cell is stronger.</summary>
public readonly record struct MTSpecItemLevelUpVo(int pHappenTime, int pLevelUp, E_Stone_Effect pStoneEffect, CellPos pPos);
