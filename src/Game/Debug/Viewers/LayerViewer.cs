using Plinth.AssetBundles;

namespace Client.Scenes.DebugMenu;

public enum ViewerButtonId
{
    None, Exit, Back, Play, Pause, Stop, Default, Prev, Next, Load, Ability, RideCutIn, AnimationRideCutIn, SentinelCutIn, Damage6CutIn,
}

/// <summary>
/// What all viewers share: a list, a stage, buttons at the bottom, and the way out. Whatever a viewer loads stays until it closes,
/// or until it releases it.
/// </summary>
public abstract class LayerViewer : LayerWorkshop<ModelDebugMenu, ViewerButtonId>
{
    private readonly List<LoadAssetOperation> _loads = [];

    protected override StateStackDelegate First => SqStateIdle_;

    public override void Reset()
    {
        LetGo();
        base.Reset();
        Fsm.Push(SqStateInit_);
    }

    protected override void OnDestroyed()
    {
        LetGo();
        base.OnDestroyed();
    }

    /// <summary>Fills the lists, once.</summary>
    protected virtual StateStackResult SqStateInit_(StateStack s)
    {
        s.Pull();
        return StateStackResult.Continue;
    }

    protected abstract StateStackResult SqStateIdle_(StateStack s);

    /// <summary>Loads all of these in parallel. What can't be loaded is left out.</summary>
    protected IEnumerator CoLoad(IEnumerable<LoadAssetOperation> loads, Action<EngineObject> take)
    {
        LoadAssetOperation[] all = [.. loads];
        _loads.AddRange(all);
        foreach (var load in all)
        {
            while (!load.IsDone && !load.HasError) yield return null;
            foreach (var asset in load.GetAllAssets() ?? []) take(asset);
        }
    }

    protected virtual void LetGo()
    {
        foreach (var load in _loads) AssetBundleManager.ReleaseOperation(load);
        _loads.Clear();
    }

    protected static void Fill(Dropdown list, IEnumerable<string> names) => (list.Options, list.Value) = ([.. names], 0);
    protected static string Chosen(Dropdown list) => list.Options.ElementAtOrDefault(list.Value) ?? "";
    protected static void Refuse(string why) => SystemUI.Dialog(GameData.GetFixedText("エラー"), GameData.GetFixedText(why), DialogFormat.DefaultS, ["OK"]);
}
