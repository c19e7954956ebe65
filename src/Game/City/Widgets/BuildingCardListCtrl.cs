namespace Yunfan.Game;

/// <summary>Marks a list of building cards.</summary>
public class BuildingCardListCtrl : Component;
