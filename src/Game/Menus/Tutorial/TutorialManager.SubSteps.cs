using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>A step's parts, one after the other: a story, a pointer, a picture, a name, or padlocks that open.</summary>
public sealed partial class TutorialManager
{
    private const string Bundle = "prefabs/menus-tutorial";
    private const float MusicFade = 0.25f, FadeIn = 0.3f;

    /// <summary>The screens that open over all others, by the type of the sub-step.</summary>
    private static readonly Dictionary<Type, Func<StateStack, IOpener, long, Answer>> Screens = new()
    {
        [Type.Adv] = LayerTutorialAdventure.Open,
        [Type.Instruction] = LayerTutorialInstruction.Open,
        [Type.Tips] = LayerTutorialTips.Open,
        [Type.InputName] = LayerTutorialInputName.Open,
    };

    private LoadAllAssetsOperation? _assets;
    private SceneObject? _instruction;
    private bool _isGivenUp;

    /// <summary>Loads what the guide shows within other screens.</summary>
    public void Prepare(StateStack s)
    {
        if (_instruction == null) s.Push(CoStateLoadAssets_());
    }

    public void RunNextSubStep(StateStack s, IOpener from)
    {
        IsOperateStep = false;
        if (!IsSubStepAllEnd) RunSubStep(_pending[0], s, from);
    }

    /// <summary>Runs a sub-step, which may push a screen. False if no step is running.</summary>
    public bool RunSubStep(long subStepId, StateStack s, IOpener from)
    {
        if (RunningStep == 0) return false;
        if (subStepId <= 0) return true;
        DropInstruction();
        if (_instruction == null && !_isGivenUp)
        {
            // One more try: what has just arrived may have been on its way. After that the lesson continues without pictures.
            s.Push(CoStateLoadAssets_());
            _isGivenUp = true;
            return true;
        }

        if (!UpdateRunSubStep(subStepId)) return true;
        var operates = Accepted()?.Any(name => name != "") == true;
        if (RunningType == Type.OpenIcon) OpenOverlapIcon(s);
        else if (RunningType == Type.Instruction && operates) ShowOn(from.Opener.Layer);
        else PushLayer(s, from);
        IsOperateStep = operates;
        return true;
    }

    public void RunNextSubStepOnSelfLayer(StateStack s, SceneLayerBase layer)
    {
        IsOperateStep = false;
        if (!IsSubStepAllEnd) RunSubStepOnSelfLayer(_pending[0], layer);
    }

    /// <summary>For screens that show pointers only within themselves. False: they have to show this one in another way.</summary>
    public bool RunSubStepOnSelfLayer(long subStepId, SceneLayerBase layer)
    {
        if (RunningStep == 0) return false;
        if (subStepId <= 0) return true;
        DropInstruction();
        if (!UpdateRunSubStep(subStepId)) return true;
        if (RunningType != Type.Instruction) return false;
        ShowOn(layer);
        return IsOperateStep = true;
    }

    public void HideSubStepInstruction() => _shown?.Reset();

    /// <summary>False if there is nothing to show: without its pictures the guide still continues.</summary>
    private bool UpdateRunSubStep(long subStepId)
    {
        if (!_pending.Remove(subStepId)) return false;
        if (Record?.Type == (int)Type.Adv) PlayPrevMusic();
        if (GameData.TutorialStepTable?.Records.Find(row => row.Step == RunningStep && row.SubStepId == subStepId) is not { } record) return false;
        (RunningDataId, RunningSubStepId, RunningType) = (record.Id, subStepId, (Type)record.Type);
        if (RunningType == Type.Adv) return true;
        TransitionController.SetWaiting(false);
        SystemUI.HideLoading();
        return RunningType is not (Type.None or Type.Max) && _instruction != null;
    }

    private void ShowOn(SceneLayerBase layer)
    {
        _shown = World.Copy(_instruction!, layer.Transform).Get<TutorialInstruction>();
        LieOver(layer);
        _shown!.Set(RunningDataId);
    }

    /// <summary>The guide is drawn over the bars; dialogs are drawn over both.</summary>
    private void LieOver(SceneLayerBase layer)
    {
        var screen = layer.Object.Get<Canvas>();
        if (screen == null) return;
        foreach (var canvas in _shown!.Object.All<Canvas>(Reach.Below, hidden: true))
            if (canvas.Order < screen.Order) (canvas.Order, canvas.Lift) = (screen.Order + 5, screen.Lift);
    }

    private void DropInstruction()
    {
        if (_shown != null) World.Destroy(_shown.Object);
        _shown = null;
    }

    private void PushLayer(StateStack s, IOpener from)
    {
        MenuStateDelegates.PushStateFadeIn(s, FadeIn);
        Screens[RunningType](s, from.Opener with { Result = ResultMenuDialog }, RunningDataId);
    }

    /// <summary>The operation is kept: releasing it would remove the pictures.</summary>
    private IEnumerator CoStateLoadAssets_()
    {
        if (_assets != null) AssetBundleManager.ReleaseOperation(_assets);
        _assets = AssetBundleManager.LoadAllAssetsAsync(Bundle);
        while (!_assets.IsDone && !_assets.HasError) yield return null;
        if (!_assets.HasError)
            _instruction = _assets.GetAllAssets()!.OfType<SceneObject>().FirstOrDefault(template => template.Name == nameof(TutorialInstruction));
        if (_instruction == null) Log.Warn($"The guide has no pictures: {_assets.ErrorMessage}");
    }
}
