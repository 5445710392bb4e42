using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Shows who has won. It stays to the end; once it has been seen, the scene below goes on towards its exit.</summary>
public sealed partial class LayerEnd : SceneLayer<ModelFight>
{
    public enum JudgementId { Lose, Win }

    private const float BarStart = 34, BarEnd = 184, TitleAway = 450, TitleHeight = 48, BarWidth = 320;

    [Scene] public Transform? YarareLayer, WinLayer, LoseLayer, BGMask, BustupSkinWin, BustupSkinLose, Lose, Buttons, TapToNext;
    [Scene] public Image? LoseLineL, LoseLineR;
    [Scene] public Animator? YarareAnime, WinAnime;
    [Scene] public Label? WinReasonText, LoseReasonText;
    [Scene] public RawImage[] SleeveImage = [];

    public FightContext? Context { get; private set; }
    public JudgementId Judgement { get; private set; }
    public PlayerContext? WinPlayer { get; private set; }
    public PlayerContext? LosePlayer { get; private set; }

    private bool HasWon => Judgement == JudgementId.Win;

    /// <summary>The judgement is given from the view of the player who moved first; a draw counts as lost.</summary>
    public JudgementId JudgementConvert(int judgement) => judgement == (Context!.P1.IsFirstAttacker ? 1 : -1) ? JudgementId.Win : JudgementId.Lose;

    protected override Camera? CameraOf(Canvas canvas) => Model?.MenuCamera;

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        Context = Model == null ? null : Model.Context;
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Fsm.Init(SqStateIdle_);
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ClearBoard();
        Judgement = Spectated ?? JudgementConvert(Context!.Judgement);
        (WinPlayer, LosePlayer) = HasWon ? (Context!.P1, Context.P2) : (null, Context!.P1);
        GameHelper.SetActive(Buttons, false);
        GameHelper.SetActive(TapToNext, false);
        GameHelper.SetActive(BGMask, true);
        GameHelper.SetActive(YarareLayer, false);

        Fsm.Push(CoStateRequestApi_());
        // Without an animator nobody is watching.
        if (WinAnime == null) return;
        Fsm.Push(SqStateAnimationIdle_);
        if (!HasWon) Fsm.Push(CoHit());
        if (Context.JudgeReason == JudgeReason.MaxDamage) Fsm.Push(CoLastLight(LosePlayer));
        Fsm.Push(CoStateLoadSkins());
        Fsm.Push(SqStateInit_);
    }

    /// <summary>Spectators see the result that the players reported to the room.</summary>
    private JudgementId? Spectated => !Context!.IsSpectatorRole ? null : Model!.VerdictOf(Context.P1) switch
    {
        < 0 => null,
        1 => JudgementId.Win,
        _ => JudgementId.Lose,
    };

    private void ClearBoard()
    {
        Model!.HideZonePanel();
        Model.CloseDrawerButton();
        Model.BrowseCard(null, UnitInfoMode.Default);
        Model.EnqueueOverlay(default);
        foreach (var player in Context!.Players) player.StopCountDown();
        MusicManager.RequestStop(CueingType.Cliff, 0.25f);
        VoiceManager.Abort();
    }

    /// <summary>Until there is something else to see, the board stays.</summary>
    private void SwitchBoardOff()
    {
        // Without a picture of its own the screen would leave nothing but black.
        if (WinAnime == null) return;
        if (Model!.MainCamera != null) Model.MainCamera.Enabled = false;
        if (Model.UICamera != null) Model.UICamera.Enabled = false;
    }

    private StateStackResult SqStateInit_(StateStack s)
    {
        GameHelper.SetActive(WinLayer, false);
        GameHelper.SetActive(LoseLayer, false);
        var label = HasWon ? WinReasonText : LoseReasonText;
        if (label != null) (label.Text, label.Color) = (Reason(), label.Color with { A = 0 });
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateAnimationIdle_(StateStack s)
    {
        GameHelper.SetActive(BGMask, false);
        // The blow has to end first.
        if (!HasWon && YarareAnime != null && !YarareAnime.State.Is("LoseAnimeEnd")) return StateStackResult.Yield;
        SwitchBoardOff();
        GameHelper.SetActive(YarareLayer, false);
        GameHelper.SetActive(LastLight, false);
        GameHelper.SetActive(HasWon ? WinLayer : LoseLayer, true);
        SoundManager.PlayFight(HasWon ? "fight_victory" : "fight_lose");
        if (HasWon)
        {
            WinAnime!.Set("WinAnime", true);
            FightUtil.FightVoicePlay(WinPlayer!, "FightWin");
        }

        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle_(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = WinAnime == null ? 9 : 1;
            if (WinAnime != null) s.Push(WinLoseProduction());
        }
        else if (s.Phase == 1)
        {
            GameHelper.SetActive(TapToNext, true);
            if (TouchDispatcher.IsTouchBegan) s.Phase = 9;
        }

        if (s.Phase == 9) ShouldDive = true;
        return StateStackResult.Yield;
    }
}
