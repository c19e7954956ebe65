using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Figures inside pages, by scenes with a number. A scene stands in the middle of the raw image that shows it and is cut off at its
/// edges; it can be seen while it holds figures and its page wants it.
/// </summary>
public sealed class ViewPortManager : Singleton_Object<ViewPortManager>
{
    public enum SceneIndex
    {
        Default = 0, RoleInfoUI = 1, CharacterEquip = 2, CharacterPhysique = 3, EquipCenterUI = 4, HeroBasicInfoA = 5, HeroBasicInfoB = 6,
        MarketBox = 7, MonsterAtlasItemUI = 8, ActivityBoss = 9, HeroesUIBegin = 500, CharacterHeroBegin = 1000, CharacterHeroEnd = 2000,
        Automatic = 100000,
    }

    readonly Dictionary<int, Node> scenes = [];
    int lastAutomatic = (int)SceneIndex.Automatic;

    /// <summary>A number that nobody else has.</summary>
    public int GetAutomaticIndex() => ++lastAutomatic;

    public void InitShow(int index, RawImage image)
    {
        if (!image) return;
        image.Node.GetOrAdd<Mask>();
        SceneOf(index).SetParent(image.Node);
    }

    Node SceneOf(int index)
    {
        if (scenes.TryGetValue(index, out var scene) && scene) return scene;
        // Pages that were closed have taken their scenes with them.
        foreach (var (old, gone) in scenes)
            if (!gone) scenes.Remove(old);
        scene = scenes[index] = new Node("scene");
        scene.AddBox();
        return scene;
    }

    public ModelItem CreateCharacter(int index, int modelResID, int textureResID, Vector3 position, Vector3 scale, Vector3 rotation)
    {
        var scene = SceneOf(index);
        var anchor = new Node("anchor", scene) { LocalPosition = position, LocalScale = scale, LocalEuler = rotation };
        var item = new ModelItem(anchor, modelResID);
        item.SetTexture(textureResID);
        scene.Active = true;
        return item;
    }

    public bool DeleteCharacter(int index, ModelItem item)
    {
        if (!scenes.TryGetValue(index, out var scene) || !scene || item?.Anchor.Parent != scene) return false;
        item.Anchor.Destroy();
        item.Anchor.SetParent(null);
        return true;
    }

    public void SetSceneEnable(int index, bool enable)
    {
        if (scenes.TryGetValue(index, out var scene) && scene) scene.Active = enable;
    }

    /// <summary>Empties a scene, or all of them.</summary>
    public void Clear(int index)
    {
        if (index != (int)SceneIndex.Automatic) scenes.GetValueOrDefault(index)?.DestroyChildren();
        else
        {
            foreach (var scene in scenes.Values) scene.Destroy();
            scenes.Clear();
        }
    }
}

/// <summary>One figure of a scene.</summary>
public sealed class ModelItem
{
    public enum CharacterPart { Weapon = 0, Prop = 1, Size = 2 }

    readonly Dictionary<CharacterPart, Node> parts = [];

    internal Node Anchor { get; }
    public Node Body { get; }
    public StatechartAnimation AnimCtrl { get; }

    internal ModelItem(Node anchor, int resID)
    {
        Anchor = anchor;
        Body = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resID) ?? new Node("missing");
        Body.SetParent(anchor);
        Body.LocalPosition = default;
        if (Body.GetInChildren<Animator>(inactive: true) is { } animator)
            AnimCtrl = animator.StartState == "" ? new LegacyAnimation(animator) : new StatechartAnimation(animator);
    }

    /// <summary>Another picture on all of the figure's parts.</summary>
    public void SetTexture(int textureResID)
    {
        if (textureResID < 1 || AssetSystem.Instance.LoadAsset<Texture>(textureResID) is not { } texture) return;
        foreach (var graphic in Body.GetAllInChildren<Graphic>(inactive: true))
        {
            graphic.Material = graphic.Material?.Copy() ?? new();
            graphic.Material.Texture = texture;
        }
    }

    public void SetMaterial(int materialResID)
    {
        if (materialResID < 1 || AssetSystem.Instance.LoadAndInstanceAsset<Material>(materialResID) is not { } material) return;
        foreach (var graphic in Body.GetAllInChildren<Graphic>(inactive: true)) graphic.Material = material;
    }

    /// <summary>The figure itself where it names no such node.</summary>
    public Node GetKetNode(EModelNodeType type) => Body.Get<BodyMask>()?.NodeOf(type) ?? Body;

    public Node FindBoneByName(string name) => Utils.FindFunc(Body, name);

    /// <summary>Puts a thing into a figure's hand, in place of what was there.</summary>
    public Node AddItem(CharacterPart part, string bone, int resID)
    {
        DelItem(part);
        if (FindBoneByName(bone) is not { } hand || AssetSystem.Instance.LoadAndInstanceAsset<Node>(resID) is not { } thing) return null;
        thing.SetParent(hand);
        return parts[part] = thing;
    }

    /// <summary>Null when the figure holds nothing there.</summary>
    public Node ChangeItem(CharacterPart part, int resID) => GetItem(part) is { } held ? AddItem(part, held.Parent.Name, resID) : null;

    public Node GetItem(CharacterPart part) => parts.GetValueOrDefault(part);

    public bool DelItem(CharacterPart part)
    {
        if (!parts.Remove(part, out var thing)) return false;
        thing.Destroy();
        return true;
    }
}
