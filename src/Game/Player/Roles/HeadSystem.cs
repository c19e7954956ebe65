namespace Yunfan.Game;

/// <summary>Takes the player's heads and looks from the server, and asks for others.</summary>
public class HeadSystem : Proxy<HeadSystem>
{
    static HeadModel Model => HeadModel.Instance;

    public override void OnInit()
    {
        Handle<sm_fashion_list>(GAME.G_SMFashionList, OnList, "头像");
        Handle<sm_fashion_select>(GAME.G_SMFashionSelect, OnSelect, "选择使用头像返回");
        Handle<sm_fashion_active>(GAME.G_SMFashionActive, OnActive, "选择激活时装");
    }

    public override void OnReset() => Model.Clear();

    static void OnList(sm_fashion_list msg)
    {
        Model.Clear();
        foreach (var look in msg.FashionInfos)
        {
            Model.Own(look.FashionType, look.FashionId);
            if (look.IsUse) Model.Use(look.FashionType, look.FashionId);
        }
        RefreshCityHall();
    }

    static void OnSelect(sm_fashion_select msg)
    {
        Model.Use(msg.FashionType, msg.FashionId);
        if (msg.FashionType == E_FASHION.TypeBuildgov) RefreshCityHall();
        EventManager.TriggerEvent(EventName.EVENT_CAHNGE_HEAD, msg.FashionType);
    }

    static void OnActive(sm_fashion_active msg)
    {
        if (msg.FashionType is E_FASHION.TypeHead or > E_FASHION.TypeBuildgov or < 0) return;
        Model.Own(msg.FashionType, msg.FashionId);
        EventManager.TriggerEvent(EventName.EVENT_JIHUO_FASHION, msg.FashionType);
    }

    /// <summary>The city hall wears its look.</summary>
    static void RefreshCityHall()
    {
        LCModel.Instance.pPlayerCityVo.UpdateBuildingVersion(BuildingID_201, Model.useCityHallApp);
        LCMgr.Instance.TestUpdateMainCity();
    }

    public void SendHeadSelect(int fashion_type, int fashionId) => Send(GAME.G_CMFashionSelect,
        new cm_fashion_select { FashionType = (E_FASHION)fashion_type, FashionId = fashionId });

    public void SendJihuoFashion(int fashion_type, int fashionId) => Send(GAME.G_CMFashionActive,
        new cm_fashion_active { FashionType = (E_FASHION)fashion_type, FashionId = fashionId });
}
