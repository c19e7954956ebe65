namespace Yunfan.Game;

/// <summary>The end of a row: the one thing that the player can do about a reward, or the stamp that he has it.</summary>
public sealed class ClaimBox : Component
{
    public ButtonScaler btnGet, btnGo;
    public Node img_ylq, padlock;

    /// <summary>Without a way to go, a reward that is not reached shows a padlock.</summary>
    public void Show(bool isReached, bool isTaken, Action claim, Action go = null)
    {
        img_ylq.Active = isTaken;
        btnGet.Node.Active = !isTaken && isReached;
        btnGo.Node.Active = !isTaken && !isReached && go != null;
        padlock.Active = !isTaken && !isReached && go == null;
        btnGet.OnClickInList(claim);
        btnGo.OnClickInList(go);
    }
}

/// <summary>The ways out of the activity pages.</summary>
static class ActivityWays
{
    public static void Go(int jump) => JumpManager.Instance.Jump(jump);
    public static void ToCharge() => Go((int)JumpManager.E_JumpType.ActivityVIP);
    public static void ToSea() => Go((int)JumpManager.E_JumpType.SeaUI);
}
