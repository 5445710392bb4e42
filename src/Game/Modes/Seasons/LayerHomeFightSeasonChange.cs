using Nexa;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionSeasonChangeEventId { None, OK, ItemDetail }

/// <summary>
/// A season's end, for its legends: five sheets of a curtain part before each of five pictures, and a tap leads on.
/// The file Load has what they show; Ranking and Rewards have their own files.
/// </summary>
public sealed partial class LayerHomeFightSeasonChange : LayerMenuButtons<ModelHome, LayerFightReceptionSeasonChangeEventId>
{
    private const float Fade = 0.15f, MusicFade = 0.25f;
    private const string Sounds = "seasonchange";

    /// <summary>Moves the curtain, and decides which picture is behind it.</summary>
    [Scene] public Animator? LegendSeasonAnimator;
    [Scene] public Animator? SeasonChangeAnimator, CertificateAnimator, NextSeasonAnimator;
    [Scene] private Label? _placeLabel;

    private bool _isTapped;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="madeUp">Used instead of the server's answer.</param>
    public static Answer Open(StateStack s, IOpener from, GetLegendRankingListResponse? madeUp = null) =>
        WayIn.Screen<LayerHomeFightSeasonChange>(s, from, "Home_FightSeasonChange", madeUp);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (finished, next) = (SeasonHelper.GetParticipateSeasonRecord(), SeasonHelper.GetCurrentSeasonRecord());
        var group = GetCurrentSeasonRankingRewardGroupId_(finished?.SeasonRewardId ?? 0);
        MusicManager.RequestPlay("bgm", "bgm_result", CueingType.Cliff, MusicFade);
        CueManager.AddCueSheetWithCueSheetName(Sounds);
        GameHelper.SetActive(this, true);
        Fsm.Init(StateIdle_);
        // What is pushed last runs first.
        Fsm.Push(SqStateSequence_(Fsm));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(SqStateRankingView_(Fsm, finished?.Id ?? 0, group, argv.SafeGetElementAt(1) as GetLegendRankingListResponse));
        Fsm.Push(SqStateSetSeasonChangeResources_(Fsm, finished, next, group));
    }

    public override void Reset()
    {
        base.Reset();
        ClearRows();
        CueManager.Unregister(Sounds);
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        // A tap counts for one frame only, for the state that is waiting then.
        _isTapped = Interactable && TouchDispatcher.IsTouchBegan;
        base.OnTickFrame();
    }

    private void OnClickedItemThumbnail(long itemId) => Clicked.Take(LayerFightReceptionSeasonChangeEventId.ItemDetail, itemId, Interactable);

    /// <summary>Runs only if the ceremony couldn't close its screen.</summary>
    private StateStackResult StateIdle_(StateStack s)
    {
        MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s);
        return StateStackResult.Yield;
    }

    private IEnumerator SqStateSequence_(StateStack s)
    {
        while (LegendSeasonAnimator!.State.Time < 1) yield return null;
        yield return CoPicture("SeasonChangeIn", SeasonChangeAnimator!);
        yield return SqStateRankingList_();
        yield return SqStateCertificate_();
        if (RewardItemCount > 0) yield return SqStateRewardIn_(s);
        yield return CoPicture("NextSeasonIn", NextSeasonAnimator!);
        yield return SqStateOut_(s);
    }

    /// <summary>Shows a picture. The first tap leads to its end, the next one leaves it.</summary>
    /// <param name="entrance">The trigger that opens the curtain.</param>
    /// <param name="picture">The picture behind it.</param>
    /// <param name="form">For a picture with two forms, which begin alike: the start of its states' names.</param>
    private IEnumerator CoPicture(string entrance, Animator picture, string form = "")
    {
        var (begin, idle, leave) = (form + "In", form + "Idle", form + "Out");
        LegendSeasonAnimator!.Trigger(entrance);
        while (!picture.Object.Showing) yield return null;
        while (!picture.State.Is(idle))
        {
            if (_isTapped) picture.Play(idle);
            else if (form != "" && picture.State is { Time: >= 1 } state && state.Is("In")) picture.Play(begin);
            yield return null;
        }

        while (!_isTapped) yield return null;
        SoundManager.PlayCommon("decide_small");
        picture.Trigger(leave);
        while (!(picture.State is { Time: >= 1 } end && end.Is(leave))) yield return null;
    }

    /// <summary>Shows the certificate. For a player with a place, the number counts down to it.</summary>
    private IEnumerator SqStateCertificate_()
    {
        if (IsRankIn) GetSubSm(0).Push(CoCountPlace());
        return CoPicture("CertificateIn", CertificateAnimator!, IsRankIn ? "RankIn_" : "NotRanked_");
    }

    private IEnumerator CoCountPlace()
    {
        const float Begin = 1.3f, Length = 1.4f;
        while (CertificateAnimator?.Object.Showing != true) yield return null;
        for (float time = 0; time < Begin + Length && CertificateAnimator?.State.Is("RankIn_Idle") != true; time += Clock.Delta)
        {
            var rest = 1 - Math.Clamp((time - Begin) / Length, 0, 1);
            _placeLabel?.Text = $"{MyLegendRank + (int)((MaxCertificateRank - MyLegendRank) * rest * rest * rest)}";
            yield return null;
        }

        _placeLabel?.Text = $"{MyLegendRank}";
    }

    private IEnumerator SqStateOut_(StateStack s)
    {
        LegendSeasonAnimator!.Trigger("Out");
        while (!(LegendSeasonAnimator.State is var state && state.Is("Out") && state.Time >= 1)) yield return null;
        PushStatePullLayer(s);
        yield return null;
    }

    private static int GetCurrentSeasonRankingRewardGroupId_(int seasonRewardId) =>
        GameData.SeasonRewardTable?.Records.Find(row => row.SeasonRewardId == seasonRewardId)?.RankingRewardGroupId ?? 0;
}
