namespace Yunfan.Game;

public class MunicipalHallDescUIView : UIViewBase
{
    public TextStretch municipalHallDesc;
    public ButtonScaler bg_return, btnReturn;
    public Label textTitle;
}

/// <summary>What a department does, in a few words.</summary>
public class MunicipalHallDescUI : UIPageRelateView<MunicipalHallDescUIView>
{
    const int FirstWord = 13500030;

    MunicipalHallVo _data;

    public override void OnShow(object[] args)
    {
        _data = args.Arg<MunicipalHallVo>(0) ?? _data ?? MunicipalHallModel.Instance.municipalList[0];
        CloseBy(view.bg_return, view.btnReturn);
        view.textTitle.Text = _data.tableData.name;
        view.municipalHallDesc.SetText(WordConfig.GetText(FirstWord + _data.tableId));
    }
}
