using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>A card to look at during a long wait: its picture, name, saying and illustrator.</summary>
public sealed class LoadingCanvas : Component
{
    /// <summary>A fade takes a quarter of a second.</summary>
    private const float FadeSpeed = 4;
    /// <summary>A shorter wait shows the picture alone: nobody could read the words.</summary>
    private const float WordsAfter = 0.9f;
    /// <summary>A shorter wait isn't worth a picture.</summary>
    private const float Long = 0.6f;

    /// <summary>The part that is shown and hidden, while this component goes on running.</summary>
    [Scene] public SceneObject? Body;
    [Scene] public Group? CanvasGroup;
    [Scene] public Group? Words;
    [Scene] public RawImage? Illust;
    [Scene] public RubyText? LabelUnitName;
    [Scene] public RubyText? LabelFlavor;
    [Scene] public Label? LabelArtist;
    private readonly StateStack _fsm = new();
    private LoadAssetOperation? _op;
    private float _shown;
    private float _wait;

    /// <summary>The card is wanted on the screen.</summary>
    public bool Visible { get; private set; }
    public bool Loading { get; private set; }
    /// <summary>The card shown last.</summary>
    public long UnitId { get; private set; }

    public float Alpha
    {
        get => CanvasGroup?.Alpha ?? 0;
        set { if (CanvasGroup != null) CanvasGroup.Alpha = value; }
    }

    protected override void OnCreate() => Reset();

    public void Reset()
    {
        GameHelper.SetActive(Body, false);
        GameHelper.SetActive(Illust, false);
        (Visible, Loading, Alpha) = (false, false, 0);
        if (_op != null) AssetBundleManager.ReleaseOperation(_op);
        _op = null;
        _fsm.Init();
    }

    /// <summary>Shows one of the cards that have been downloaded to this machine.</summary>
    /// <param name="isCovered">The screen is covered anyway: the card comes only if the wait is long.</param>
    public void ShowAtRandom(bool isCovered = false)
    {
        _wait = isCovered && !Visible ? Long : 0;
        var units = (GameData.MiddleDownloadTipsTable?.Records ?? []).Select(tip => tip.UnitId).Where(IsHere).ToArray();
        ShowWithUnitId(units.Length > 0 ? Chance.Show.Pick(units) : 0);
    }

    /// <summary>While a card is shown or loading, others are ignored. One that isn't downloaded yet leaves the card that was shown last.</summary>
    public void ShowWithUnitId(long unitId)
    {
        if (Loading || Visible) return;
        (Visible, _shown) = (true, 0);
        GameHelper.SetActive(Body, true);
        if (IsHere(unitId)) _fsm.Init(CoShow(unitId));
        else GameHelper.SetActive(Illust, Illust?.Texture != null);
    }

    public void Hide()
    {
        Visible = false;
        if (Alpha <= 0) Reset();
    }

    protected override void OnFrame()
    {
        if (Visible && _wait > 0) _wait -= Director.DeltaTime;
        var alpha = Visible && _wait > 0 ? Alpha : Math.Clamp(Alpha + (Visible ? FadeSpeed : -FadeSpeed) * Director.DeltaTime, 0, 1);
        if (alpha != Alpha)
        {
            Alpha = alpha;
            if (alpha <= 0) Reset();
        }

        if (_wait <= 0) _shown += Director.DeltaTime;
        Words?.Alpha = Math.Clamp((_shown - WordsAfter) * FadeSpeed, 0, 1);
        _fsm.Tick();
    }

    private static bool IsHere(long unitId) => AssetBundleManager.ExistsFileWithName(GameData.UnitIdToCardAssetBundleName(unitId));

    private IEnumerator CoShow(long unitId)
    {
        Loading = true;
        _op = AssetBundleManager.LoadAssetAsync<Texture>(GameData.UnitIdToCardAssetBundleName(unitId), GameData.UnitIdToCardTextureName(unitId));
        while (!_op.IsDone && !_op.HasError) yield return null;
        var picture = _op.HasError ? null : _op.GetAsset<Texture>();
        AssetBundleManager.ReleaseOperation(_op);
        _op = null;
        if (Illust != null) Illust.Texture = picture;
        GameHelper.SetActive(Illust, picture != null);
        LabelUnitName?.SetText(GameData.UnitIdToUnitNameWithTag(unitId, appendSp: false));
        LabelFlavor?.SetText(GameData.UnitIdToFlavorText(unitId));
        if (LabelArtist != null) LabelArtist.Text = GameData.UnitIdToIllustrator(unitId);
        (Loading, UnitId) = (false, unitId);
    }
}
