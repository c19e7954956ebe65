namespace Yunfan.Game;

/// <summary>The kinds of items.</summary>
public enum TableItemTypeEnum
{
    equip = 1, material = 2, consumable = 3, other = 4, talent = 5, buildingItem = 6, currency = 7, agentia = 8, CharacterCharActivation = 9,
    patActivation = 10, recoverBead = 11, nothing = 12, hero = 13, stone = 14, physique = 15, heroEquip = 16, fargment = 18, Car = 19,
    build = 20, Official = 21, Manual = 22, PersonNewEquip = 23, PersonUpStarMaterial = 24, COUNT = 25,
}
