namespace Yunfan.Game;

/// <summary>A thing of the game with an id, a count and the record that describes it.</summary>
public class BasicVo
{
    /// <summary>The template's id for a description, the server's own id for something that is owned.</summary>
    public long id, num;
    public ConfigVo config;

    public virtual int CombatPower() => 0;

    /// <summary>The attributes that it gives; the flags choose the sources that are added up.</summary>
    public virtual int[] GetPropsSpecific(bool bBasicProp, bool bPosLevel, bool bStar, bool bStone, bool bCoreStar) => null;
}

/// <summary>The description of a kind of things. It describes itself too, so that it can be shown in place of one of them.</summary>
public class ConfigVo : BasicVo
{
    public string name = "", des = "", iconId = "";

    public ConfigVo() => config = this;
}
