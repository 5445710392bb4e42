using Client.Scenes.Menus;
using Plinth.AssetBundles;

namespace Client.Scenes.Adventure;

/// <summary>
/// Cards to look at while a story loads, with their pictures, names and texts. It appears only if the loading takes long;
/// while hidden, it delays nothing.
/// </summary>
public sealed class UIAdventureLoading : TaskNode
{
    private const float Patience = 1.5f, Fade = 0.1f;

    [Scene] public int ViewCount = 10;
    [Scene] public Group? LoadingCanvas;
    [Scene] public RawImage? LoadingIllust;
    [Scene] public Label? LoadingName, LoadingFlavor, LoadingArtist;
    [Scene] public UIGauge? ProgressGauge;

    private readonly StateStack _fsm = new();
    private readonly List<long> _waiting = [];
    private float _time;

    public List<long> ViewUnitIds { get; } = [];
    public List<Texture> ViewUnitTextures { get; } = [];
    /// <summary>Where the gauge is heading, and where it is.</summary>
    public float CurrentValue { get; set; }
    public float ShowValue { get; private set; }
    /// <summary>How far the gauge moves in a frame.</summary>
    public float GaugeSpeed { get; set; } = 0.01f;
    public int CurrentViewIndex { get; private set; }
    public bool OnTap { get; private set; }
    public bool IsGaugeMax => !IsShown || ShowValue >= 1;

    private bool IsShown => LoadingCanvas?.Object.Active == true;

    [SceneCall] public void OnClickedNextUnitInfo() => OnTap = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        ProgressGauge?.SetValue(0);
    }

    /// <summary>Chooses the cards. Their pictures are only loaded if the player has to wait.</summary>
    public IEnumerator CoSetupLoading(TaskNode? root)
    {
        ViewUnitIds.Clear();
        ViewUnitTextures.Clear();
        _waiting.AddRange((GameData.MiddleDownloadTipsTable?.Records ?? []).Select(tip => tip.UnitId)
            .Where(id => AssetBundleManager.ExistsFileWithName(GameData.UnitIdToCardAssetBundleName(id))).OrderBy(_ => Chance.Show.Float()).Take(ViewCount));
        _fsm.Init(StateIdle_);
        if (_waiting.Count > 0) root?.Append(this);
        yield break;
    }

    public IEnumerator CoHide(TaskNode? root)
    {
        for (var t = IsShown ? 1f : 0; t > 0; t = MathF.Max(0, t - 4 * Clock.Delta))
        {
            LoadingCanvas!.Alpha = t;
            yield return null;
        }

        SystemUI.SetLoadingEnabled(false);
        SystemUI.SetProcessingIndicatorActive(false);
        GameHelper.SetActive(LoadingCanvas, false);
        root?.Remove(this);
        // A card that hasn't loaded yet isn't waited for.
        _waiting.Clear();
        ViewUnitTextures.Clear();
        ResourceHelper.ReleaseUGuiRawImage(LoadingIllust);
    }

    public override int OnUpdate(float dt)
    {
        _time += dt;
        if (CurrentValue > ShowValue) ProgressGauge?.SetValue(ShowValue = MathF.Min(CurrentValue, ShowValue + GaugeSpeed));
        _fsm.Tick();
        return 0;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (OnTap && ViewUnitIds.Count > 1) s.Push(CoStateChangeIllust_());
        else if (_time > Patience && _waiting.Count > 0) s.Push(CoStateLoadIllust_());
        OnTap = false;
        return StateStackResult.Yield;
    }

    /// <summary>The first picture makes the screen appear. A broken one is left out.</summary>
    private IEnumerator CoStateLoadIllust_()
    {
        var id = _waiting[0];
        _waiting.RemoveAt(0);
        yield return AssetBundleManager.CoTake<Texture>(GameData.UnitIdToCardAssetBundleName(id), GameData.UnitIdToCardTextureName(id), picture =>
        {
            if (picture == null) return;
            ViewUnitIds.Add(id);
            ViewUnitTextures.Add(picture);
        });
        if (ViewUnitIds.Count != 1 || IsShown) yield break;
        SetNextUnitInfo();
        GameHelper.SetActive(LoadingCanvas, true);
        TransitionController.Uncover(Fade);
    }

    private IEnumerator CoStateChangeIllust_()
    {
        for (var alpha = 1f; alpha > 0; alpha -= Fade)
        {
            LoadingIllust?.Color = Color.White.WithAlpha(alpha);
            yield return null;
        }

        SetNextUnitInfo();
        for (var alpha = 0f; alpha <= 1; alpha += Fade)
        {
            LoadingIllust?.Color = Color.White.WithAlpha(alpha);
            yield return null;
        }

        OnTap = false;
    }

    private void SetNextUnitInfo()
    {
        CurrentViewIndex = (CurrentViewIndex + 1) % ViewUnitIds.Count;
        var id = ViewUnitIds[CurrentViewIndex];
        LoadingName?.Text = GameData.UnitIdToUnitNameWithTag(id, false);
        LoadingFlavor?.Text = GameData.UnitIdToFlavorText(id);
        LoadingArtist?.Text = GameData.UnitIdToIllustrator(id);
        LoadingIllust?.Texture = ViewUnitTextures[CurrentViewIndex];
    }
}
