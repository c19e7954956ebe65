namespace Yunfan.Game;

/// <summary>Changes the picture and the material of one image. Materials that it has taken off are kept for their next use.</summary>
public sealed class ImageHelper : IPoolRecord
{
    readonly Dictionary<int, Stack<Material>> _matCacheDic = [];
    Image _img;
    ShaderValueAssisCtrl _shaderValueAssisCtrl;
    int _matResID;

    public static ImageHelper Get() => CommonPoolHelper.Instance.Get<ImageHelper>();

    public void SetData(Image img, ShaderValueAssisCtrl shaderValues = null) => (_img, _shaderValueAssisCtrl, _matResID) = (img, shaderValues, 0);

    public void SetSprite(Sprite sprite)
    {
        if (_img) _img.Sprite = sprite;
    }

    public void SetMatByResID(int resID)
    {
        if (!_img) return;
        RemoveMat();
        if (resID <= 0) return;
        _matResID = resID;
        _img.Material = GetMatByResID(resID);
    }

    public void RemoveMat()
    {
        if (!_img) return;
        if (_matResID > 0) SaveMat(_matResID, _img.Material);
        (_matResID, _img.Material) = (0, null);
    }

    public Material GetMatByResID(int resID)
    {
        if (_matCacheDic.TryGetValue(resID, out var kept) && kept.TryPop(out var material)) return material;
        material = AssetSystem.Instance.LoadAndInstanceAsset<Material>(resID);
        if (material == null) ZOLogger.LogError(E_ZOLogType.others, "资源ID【{0}】材质未正确读取", resID);
        return material;
    }

    public void SaveMat(int resID, Material material)
    {
        if (resID <= 0 || material == null) return;
        if (!_matCacheDic.TryGetValue(resID, out var kept)) _matCacheDic[resID] = kept = new();
        kept.Push(material);
    }

    public void SetMatVal1(string name, float val)
    {
        if (_shaderValueAssisCtrl) _shaderValueAssisCtrl.SetVal1Force(name, val);
    }

    public void Clear()
    {
        RemoveMat();
        _img = null;
    }

    public void Release()
    {
        Clear();
        CommonPoolHelper.Instance.Release(this);
    }
}
