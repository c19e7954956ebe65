using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Yunfan.Game;

/// <summary>Samples the frame rate twice a second, and knows whether the last eight samples were good enough.</summary>
public sealed class ChangeResolution
{
    const int fpsArrayLen = 8, standardFPS = 45;
    const float f_UpdateInterval = .5f;

    readonly float[] fpsArray = new float[fpsArrayLen];
    double f_LastInterval = Clock.RealNow;
    int i_Frames, fpsIndex;

    public void FPSUpdate()
    {
        i_Frames++;
        double passed = Clock.RealNow - f_LastInterval;
        if (passed <= f_UpdateInterval) return;
        fpsArray[fpsIndex] = (float)(i_Frames / passed);
        (i_Frames, f_LastInterval, fpsIndex) = (0, Clock.RealNow, (fpsIndex + 1) % fpsArrayLen);
    }

    public bool IsStandFPS() => fpsArray.Average() >= standardFPS;
}

public class DebugUIView : UIViewBase
{
    public Label frameText, qualityText, textDevice;
    public ButtonScaler btnClose;
}

/// <summary>The frame rate, the resolution, and the machine.</summary>
public class DebugUI : UIPageRelateView<DebugUIView>
{
    const float Interval = .1f;

    readonly ChangeResolution changeResolution = new();
    int count;
    float deltaTime;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnClose);
        view.textDevice.Text = string.Join('\n', GetDeviceInfo.Texts());
    }

    public override void OnFrame()
    {
        base.OnFrame();
        changeResolution.FPSUpdate();
        count++;
        if ((deltaTime += Clock.RealDelta) < Interval) return;
        view.frameText.Text = $"FPS: {MathF.Round(count / deltaTime)}";
        view.frameText.Color = changeResolution.IsStandFPS() ? UIColors.Gain : UIColors.Text;
        view.qualityText.Text = $"{Screen.Width} x {Screen.Height}";
        (count, deltaTime) = (0, 0);
    }
}

/// <summary>What kind of machine this is, and the ids by which the publisher and a network know it.</summary>
public static class GetDeviceInfo
{
    public static string[] Texts() =>
    [
        $"设备模型：{RuntimeInformation.OSArchitecture} x{Environment.ProcessorCount}",
        $"设备名称：{Environment.MachineName}",
        $"设备类型：{App.Platform}",
        $"设备唯一标识符：{GameAndroidSDK.Instance.GetIMEI()}",
        .. GpuInfo.Current is { } gpu ? TextsOf(gpu) : [],
        $"系统内存大小（单位：MB）：{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}",
        $"操作系统：{RuntimeInformation.OSDescription}",
        $"mac地址：{string.Join("  ", Adapters.Select(static adapter => adapter.GetPhysicalAddress()))}",
    ];

    static IEnumerable<NetworkInterface> Adapters =>
        NetworkInterface.GetAllNetworkInterfaces().Where(static adapter => adapter.NetworkInterfaceType != NetworkInterfaceType.Loopback);

    static string[] TextsOf(GpuInfo gpu) =>
    [
        $"是否支持纹理复制：{gpu.CopiesTextures}",
        $"显卡名称：{gpu.Name}",
        "显卡类型：OpenGL",
        $"显卡供应商：{gpu.Vendor}",
        $"显卡版本号：{gpu.Version}",
        $"显存大小（单位：MB）：{gpu.MemoryMB?.ToString() ?? "未知"}",
        "是否支持多线程渲染：False",
        $"支持的渲染目标数量：{gpu.RenderTargets}",
    ];
}

/// <summary>In debug mode: the smoothed time of a frame, and the connection's latency.</summary>
public sealed class FPSDisplay : Component
{
    public Label label;

    float _deltaTime;

    protected override void OnFrame()
    {
        _deltaTime += (Clock.RealDelta - _deltaTime) * .1f;
        label.Node.Active = GMTools.Instance.pGMDebug && _deltaTime > 0;
        if (!label.Node.Active) return;
        int latency = NetManager.Instance.GetWebSocketLatency();
        label.Text = $"{_deltaTime * 1000:f1} ms ({1 / _deltaTime:f0} fps)" + (latency > 0 ? $" ({latency}ms)" : "");
    }
}

/// <summary>Notes on a node, for whoever looks at it in a debugger.</summary>
public sealed class MiscDebugCtrl : Component
{
    public OrderedDictionary<string, string> pDataList { get; } = [];

    public static void SetDebugInfo(Node node, string key, string value)
    {
        if (node) node.GetOrAdd<MiscDebugCtrl>().pDataList[key] = value;
    }

    /// <summary>In place of all earlier notes.</summary>
    public static void SetDebugInfo(Node node, IEnumerable<KeyValuePair<string, string>> notes)
    {
        if (!node || notes == null) return;
        node.GetOrAdd<MiscDebugCtrl>().pDataList.Clear();
        foreach (var (key, value) in notes) SetDebugInfo(node, key, value);
    }
}

public class MiscSpritePreviewUIView : UIViewBase
{
    public ButtonScaler btn_return, btnShow;
    public TextInput inputAtlas;
    public ExpandTipsCircularScrollView list;
}

/// <summary>Every picture of an atlas.</summary>
public class MiscSpritePreviewUI : UIPageRelateView<MiscSpritePreviewUIView>
{
    List<Sprite> _spriteList = [];

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return);
        view.btnShow.onClick = () => ShowSpriteList(view.inputAtlas.Text);
        view.list.Init(Fill);
        ShowSpriteList("Common");
    }

    public void ShowSpriteList(string atlasName)
    {
        List<Sprite> sprites = [];
        if (!SpriteManager.GetAtlasSpriteListByAtlasName(atlasName, sprites))
        {
            TipsUIManager.Instance.Show($"没有图集{atlasName}");
            return;
        }
        (_spriteList, view.inputAtlas.Text) = (sprites, atlasName);
        view.list.ShowList(sprites.Count);
        view.list.JumpToTop();
    }

    void Fill(Node cell, int number)
    {
        var line = cell.Get<TipKeyHelper>();
        line.img.Sprite = _spriteList[number - 1];
        line.SetKeyData(line.img.Sprite.Name);
    }
}
