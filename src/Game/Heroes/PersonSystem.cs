namespace Yunfan.Game;

public partial class PersonSystem : Proxy<PersonSystem>
{
    public override void OnInit()
    {
        Handle<sm_waiter_list>(GAME.G_SMWaiterListInfo, PersonModel.Instance.SetMapDate, "勇士列表");
        HandleGear();
    }
}
