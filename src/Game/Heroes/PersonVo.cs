namespace Yunfan.Game;

/// <summary>A hero of the player.</summary>
public partial class PersonVo
{
    public int id, personId, level, rideId;

    public int GetCurLevel() => level;
    public void SetRideID(int value) => rideId = value;
    public void SetPersonSkill(bool isSelfLevel) { }
    public void Dirty() { }
}
