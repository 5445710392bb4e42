using System.Globalization;
using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Client.Scripts;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>Opens packs for free: any number of them, with any contents, and with any chances for their light effects.</summary>
public sealed class LayerGacha : LayerWorkshop<ModelDebugMenu, LayerGacha.ButtonId>
{
    public enum ButtonId { None, Play, Exit }

    private const string Sheet = "shop";
    private const int CountCardUnitPack = GachaAnimationManager.CountCardUnitPack, MaterialOneIn = 5;
    /// <summary>The card that fills the places left empty by the draw; its special print has the next number.</summary>
    private const long FillerUnitId = 11101031011;

    /// <summary>The number of packs to open at once.</summary>
    [Scene] public Dropdown? CountDropdown;
    [Scene] public Transform? GachaRoot;
    [Scene] private SceneObject? _gachaPrefab;
    [Scene] public GachaSecondsCounter? Counter;
    [Scene] public Toggle? SPToggle, CToggle, RToggle, RRToggle, RRRToggle;
    [Scene] public TextField? RRRCircleRRRInput, RRRCircleRRInput, RRCircleRRInput, RRRShootingStarInput;
    /// <summary>Everything that can be set here.</summary>
    [Scene] public Group? CanvasGroup;

    public float PersentForRRRCircleRRR { get; private set; } = 0.7f;
    public float PersentForRRRCircleRR { get; private set; } = 0.2f;
    public float PersentForRRCircleRR { get; private set; } = 0.8f;
    public float PersentForRRRShootingStar { get; private set; } = 0.7f;
    public GachaAnimationManager? Manager { get; private set; }
    public Dictionary<int, Gesture> Gestures { get; } = [];
    protected override StateStackDelegate First => StateIdle_;

    public int SelectedCount => int.Parse(CountDropdown?.Options.ElementAtOrDefault(CountDropdown.Value) ?? "1", CultureInfo.InvariantCulture);

    /// <summary>The rarities to draw, with the lottery group that contains them.</summary>
    private (Toggle? Toggle, long Group, Rarity Rarity)[] Choices =>
        [(CToggle, 11011, Rarity.C), (RToggle, 11012, Rarity.R), (RRToggle, 11013, Rarity.RR), (RRRToggle, 11014, Rarity.RRR)];

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CueManager.Register(Sheet, Sheet + ".acb");
        ShowChances();
    }

    public override void Reset()
    {
        base.Reset();
        TouchDispatcher.Release(Gestures, all: true);
        CueManager.Unregister(Sheet);
        Counter?.Reset();
        Clear();
    }

    public override void OnTickFrame()
    {
        Touch();
        base.OnTickFrame();
        Manager?.OnUpdate(Director.DeltaTime);
    }

    [SceneCall] private void OnEndEditRRRCircleRRR() => PersentForRRRCircleRRR = Read(RRRCircleRRRInput, PersentForRRRCircleRRR);
    [SceneCall] private void OnEndEditRRRCircleRR() => PersentForRRRCircleRR = Read(RRRCircleRRInput, PersentForRRRCircleRR);
    [SceneCall] private void OnEndEditRRCircleRR() => PersentForRRCircleRR = Read(RRCircleRRInput, PersentForRRCircleRR);
    [SceneCall] private void OnEndEditRRRShootingStar() => PersentForRRRShootingStar = Read(RRRShootingStarInput, PersentForRRRShootingStar);

    /// <summary>If the input isn't a number, the field shows the previous chance again.</summary>
    private static float Read(TextField? input, float before)
    {
        if (float.TryParse(input?.Text, CultureInfo.InvariantCulture, out var chance)) return chance;
        Write(input, before);
        return before;
    }

    private static void Write(TextField? input, float chance) => input?.Text = chance.ToString(CultureInfo.InvariantCulture);

    private void ShowChances()
    {
        Write(RRRCircleRRRInput, PersentForRRRCircleRRR);
        Write(RRRCircleRRInput, PersentForRRRCircleRR);
        Write(RRCircleRRInput, PersentForRRCircleRR);
        Write(RRRShootingStarInput, PersentForRRRShootingStar);
    }

    /// <summary>The first finger tears the seal and strokes the cards.</summary>
    private void Touch()
    {
        TouchDispatcher.Release(Gestures);
        if (Gestures.GetValueOrDefault(0) is { } first)
        {
            Manager?.Pull(first);
            GetComponentAtScreenPosition<PackCard>(new(first.P1.X, first.P1.Y))?.OnClick();
        }

        TouchDispatcher.Capture(Gestures);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == ButtonId.Exit) PullLayer();
        else if (Clicked.Id == ButtonId.Play) s.Push(CoPlay());
        return StateStackResult.Yield;
    }

    /// <summary>The settings stay hidden until all packs are open.</summary>
    private IEnumerator CoPlay()
    {
        Clear();
        var presentation = World.Copy(_gachaPrefab!, GachaRoot);
        GameHelper.SetActive(presentation, true);
        Manager = presentation.All<GachaAnimationManager>(Reach.Below, hidden: true)[0];
        ShowSettings(false);
        Manager.Setup(
            SelectedCount, Draw(SelectedCount * CountCardUnitPack), IllustManager.Kit,
            PersentForRRRCircleRRR, PersentForRRRCircleRR, PersentForRRCircleRR, PersentForRRRShootingStar);
        Counter?.Start();
        do yield return null;
        while (Clicked.Id != ButtonId.Exit && Manager?.Animator?.State.Is("end") == false);
        Clear();
        Counter?.Stop();
        ShowSettings(true);
    }

    private void ShowSettings(bool shown)
    {
        if (CanvasGroup != null) (CanvasGroup.Alpha, CanvasGroup.BlocksTouches) = (shown ? 1 : 0, shown);
    }

    private void Clear()
    {
        if (Manager != null) World.Destroy(Manager.Object);
        Manager = null;
    }

    private ModelDischargeCard[] Draw(int count)
    {
        var isSp = SPToggle?.Value == true;
        var chosen = Choices.Where(choice => choice.Toggle?.Value == true).ToArray();
        var units = from row in GameData.LotteryRewardGroupTable?.Records ?? []
                    where chosen.Any(choice => choice.Group == row.LotteryRewardGroupId)
                    let unit = GameData.UnitTable?[isSp && row.UnitId % 10 == 1 ? row.UnitId + 1 : row.UnitId]
                    where unit != null && unit.IsSp == isSp && chosen.Any(choice => (byte)choice.Rarity == unit.Rarity)
                    orderby Chance.Show.Float()
                    select unit.Id;
        long[] drawn = [.. units.Take(count)];
        return [.. drawn.Concat(Enumerable.Repeat(FillerUnitId + (isSp ? 1 : 0), count - drawn.Length))
            .Select(id => new ModelDischargeCard(id, isMaterial: Chance.Show.Int(0, MaterialOneIn) == 0))];
    }
}
