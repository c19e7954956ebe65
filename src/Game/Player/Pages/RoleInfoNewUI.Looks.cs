namespace Yunfan.Game;

public class HeadSelectItem : UIViewBase
{
    public HeadCtrlNew head;
    public Node Select, Use;
}

public class FashionItem : UIViewBase
{
    public Image HeadIcon;
    public Label Name, Bonus, Access;
    public Node Select, Use, Lock, RedPoint;
}

// Heads, and the looks of city, ship, frame and hall. A choice shows at once; it counts when the server has answered.
public partial class RoleInfoNewUI
{
    List<int> heads = [];
    int pickedHead;
    List<FashionVo> looks = [];
    FashionVo picked;

    void OnLooksChanged(E_FASHION type)
    {
        if (type == E_FASHION.TypeHead) CancelHead();
        ShowPlayer();
        ShowLookPoints();
        if (tab == Heads) ShowHeads();
        if (tab > Heads && type == tabLooks[tab - Heads - 1]) ShowLooks(type, picked?.Id ?? 0);
    }

    void ShowLookPoints()
    {
        for (int i = 0; i < tabLooks.Length; i++) view.Btns.GetTabHelper(i + Heads + 1).pointRed.Active = HeadModel.Instance.CanActivate(tabLooks[i]);
    }

    // ---- Heads ----

    void ShowHeads()
    {
        int used = HeadModel.Instance.useHead;
        heads = [.. TableDataManager.GetAll<TableRolePlayerHead>().Select(r => r.id).OrderBy(id => id == used ? 0 : 1)];
        view.btn_Cancel.onClick = CancelHead;
        view.btn_Use.onClick = () =>
        {
            if (pickedHead > 0) HeadSystem.Instance.SendHeadSelect((int)E_FASHION.TypeHead, pickedHead);
            else TipsUIManager.Instance.Show("请选择头像");
        };
        view.scrollRewardList.Init(FillHead, PickHead);
        view.scrollRewardList.ShowList(heads.Count);
    }

    void FillHead(Node cell, int index)
    {
        var (parts, id) = (cell.View<HeadSelectItem>(), heads[index - 1]);
        parts.head.SetData(HeadModel.Instance.useHeadFrame, id);
        parts.Select.Active = id == pickedHead;
        parts.Use.Active = id == HeadModel.Instance.useHead;
        cell.Get<ButtonScaler>().Enabled = !parts.Use.Active;
    }

    void PickHead(Node cell, int index)
    {
        pickedHead = heads[index - 1];
        ShowHead();
        view.scrollRewardList.UpdateList();
    }

    void CancelHead()
    {
        pickedHead = 0;
        ShowHead();
        view.scrollRewardList.UpdateList();
    }

    void ShowHead() => view.HeadFrame.SetData(HeadModel.Instance.useHeadFrame, pickedHead > 0 ? pickedHead : HeadModel.Instance.useHead);

    // ---- Looks ----

    void ShowLooks(E_FASHION type, int select = 0)
    {
        if (select == 0) select = HeadModel.Instance.GetUse(type);
        // What is shown comes first, then what could be.
        looks = [.. FashionVo.All(type).OrderBy(look => look.IsUsed ? 0 : look.IsOwned ? 1 : 2)];
        view.scrollItemList.Init(FillLook, (_, index) => PickLook(looks[index - 1]));
        picked = null;
        // Until a look is picked, the buttons ask for one.
        view.btn_Replace.onClick = view.btn_jihuo.onClick = view.btn_Get.onClick =
            () => TipsUIManager.Instance.Show(type == E_FASHION.TypeNamebox ? "请选择头像框" : "请选择时装");
        view.scrollItemList.ShowList(looks.Count);
        if ((looks.Find(look => look.Id == select) ?? looks.FirstOrDefault()) is { } first) PickLook(first);
    }

    void FillLook(Node cell, int index)
    {
        var (parts, look) = (cell.View<FashionItem>(), looks[index - 1]);
        parts.Name.Text = look.Name;
        parts.Bonus.Text = BonusOf(look);
        parts.Access.Text = look.IsOwned ? "已拥有" : look.Access;
        look.Small.Show(parts.HeadIcon);
        UIGray.SetGray(parts.HeadIcon.Node, !look.IsOwned);
        (parts.Select.Active, parts.Use.Active) = (look == picked, look.IsUsed);
        (parts.Lock.Active, parts.RedPoint.Active) = (!look.IsOwned, look.CanActivate);
    }

    void PickLook(FashionVo look)
    {
        picked = look;
        view.scrollItemList.UpdateList();
        bool isFrame = look.Type == E_FASHION.TypeNamebox;
        (view.LookIcon.Node.Active, view.LookHead.Node.Active) = (!isFrame, isFrame);
        if (isFrame) view.LookHead.SetData(look.Id, HeadModel.Instance.useHead);
        else look.Large.Show(view.LookIcon);
        view.LookName.Text = look.Name;
        view.LookStory.Text = look.Story != "" ? look.Story : look.Tip;
        view.WhileOwned.Text = Line("拥有加成", look.WhileOwned);
        view.WhileUsed.Text = Line("使用加成", look.WhileUsed);

        view.btn_Replace.Node.Active = look.IsOwned;
        view.btn_jihuo.Node.Active = look.CanActivate;
        view.btn_Get.Node.Active = !look.IsOwned && !look.CanActivate;
        view.ReplaceTip.Text = look.IsUsed ? "使用中"
            : look.Type switch { E_FASHION.TypeNamebox => "替换头像框", E_FASHION.TypeVehicle => "替换形象", _ => "替换外观" };
        view.btn_Replace.Available = !look.IsUsed;
        view.GetTip.Text = look.Access;
        view.btn_Replace.onClick = () =>
        {
            if (!look.IsUsed) HeadSystem.Instance.SendHeadSelect((int)look.Type, look.Id);
        };
        view.btn_jihuo.onClick = () => HeadSystem.Instance.SendJihuoFashion((int)look.Type, look.Id);
        view.btn_Get.onClick = () =>
        {
            if (look.JumpId > 0) JumpManager.Instance.Jump(look.JumpId, 0);
            else TipsUIManager.Instance.Show(look.Tip);
        };
    }

    static Sprite PictureOfUsed(E_FASHION type) => FashionVo.All(type).Find(look => look.IsUsed)?.Large.Find();

    static string BonusOf(FashionVo look) =>
        IsBonus(look.WhileOwned) ? look.WhileOwned : IsBonus(look.WhileUsed) ? look.WhileUsed : "<color=soft>没有加成</color>";

    static bool IsBonus(string text) => !string.IsNullOrEmpty(text) && text != "无";

    static string Line(string kind, string bonuses) => string.IsNullOrEmpty(bonuses) ? "" : $"{kind}：{bonuses}";
}
