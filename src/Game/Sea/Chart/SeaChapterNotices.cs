namespace Yunfan.Game;

public class SeaChapterWeatherUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public Label title, desc;
    public Image weather;
    public Node buffList;
    public Animator animatorCtrl;
}

/// <summary>A row of <see cref="TableSeaChapterWeather"/> with what it does to battles.</summary>
public class SeaChapterWeatherUI : UIPageRelateView<SeaChapterWeatherUIView>
{
    public override bool IsCanOpen(object[] args) => args is [TableSeaChapterWeather, ..];

    public override void OnShow(object[] args)
    {
        var weather = args.Arg<TableSeaChapterWeather>(0);
        CloseBy(view.bg_return, view.btn_Close);
        (view.title.Text, view.desc.Text, view.weather.Sprite) = (weather.name, weather.desc, SpriteManager.GetSeaChapterWeatherSprite(weather.icon));
        var buffs = (weather.weatherBuff ?? []).Select(static id => TableDataManager.GetById<TableSeaChapterWeatherBuff>(id, false))
            .OfType<TableSeaChapterWeatherBuff>().ToList();
        view.buffList.ShowCopies<TipKeyValueHelper>(buffs.Count, (line, i) =>
        {
            line.img.Sprite = SpriteManager.GetSeaChapterWeatherSprite(buffs[i].icon);
            line.SetData(buffs[i].name, buffs[i].desc);
        });
        view.animatorCtrl.Play("SeaChapterWeatherUIIn");
    }
}

public class SeaChestNewKeyUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Node objDontHaveKey;
}

/// <summary>Whether the key to a chapter's treasure is still missing. Only testers open it.</summary>
public class SeaChestNewKeyUI : UIPageRelateView<SeaChestNewKeyUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        view.objDontHaveKey.Active = !SeaModel.Instance.GetChapterChestKeyIsGetted(args.Arg<int>(0));
    }
}
