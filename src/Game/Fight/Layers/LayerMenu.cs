using Plinth.Media.Middleware;
using Plinth.UI;

namespace Client.Scenes.Fight;

/// <summary>The menu over a running fight: who fights, the volumes, what has happened, and the way out. The fight goes on behind it.</summary>
public sealed partial class LayerMenu : LayerOverlayBase
{
    /// <summary>One of these is shown at a time.</summary>
    [Scene] public Transform? MainContents, SettingsRoot, LogRoot;
    [Scene] public TextLocalizer? ExitGameLocalizer;
    [Scene] public LogPage? LogPage;
    /// <summary>The player's own time, which runs on while the menu hides the board's clock. Spectators see that of the player whose turn it is.</summary>
    [Scene] public SceneObject? Time;
    [Scene] public Label? TimeLabel;

    private bool _leavesFight;

    protected override bool HidesBoard => true;

    /// <summary>The fight or the player's turn has ended meanwhile: the board shows why, and must be seen.</summary>
    private bool IsLate => Context!.HasJudged || Context.HasTimedOut && Context.IsPlayerRole && Context.InitiativePlayer.IsOwner;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(this, true);
        (CanvasAlpha, _leavesFight) = (0, false);
        if (ExitGameLocalizer != null) ExitGameLocalizer.TextId = Context!.IsPlayerRole ? "FIGHT-MENU-BUTTON_GIVE_UP" : "FIGHT-MENU-BUTTON_EXIT_ARENA";
        Fsm.Init(CoStateExit());
        Fsm.Push(CoStateTransitionOut());
        Fsm.Push(SqStateIdle);
        Fsm.Push(CoStateTransitionIn());
        Fsm.Push(CoStateInit());
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        ShowTime();
        // The next touch is the board's again.
        if (!Model!.MenuEnabled) Reset();
    }

    private void ShowTime()
    {
        var player = Context!.InitiativePlayer;
        GameHelper.SetActive(Time, Context.TimeLimitRequired && !Context.HasJudged && (player.IsOwner || Context.IsSpectatorRole));
        TimeLabel?.Text = $"{MathF.Ceiling(player.RestTime)}";
    }

    private IEnumerator CoStateInit()
    {
        yield return CoLoadHonours();
        FillPanels();
        Show(MainContents);
    }

    private IEnumerator CoStateExit()
    {
        _figures.Clear();
        Model!.SetMenuEnable(false);
        GameHelper.SetActive(this, false);
        // The fight may also end while the menu fades.
        if (!_leavesFight || Context!.HasJudged) yield break;
        if (Context.IsPlayerRole) Context.P1.RequestGiveUp();
        else Context.P1.RequestExitRoom();
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        var button = IsLate ? MenuButtonId.ExitMenu : Model!.SelectedMenuButtonId;
        if (button is MenuButtonId.ExitMenu or MenuButtonId.Exit) s.Pull();
        else if (button == MenuButtonId.Settings) s.Push(SqStateSettings);
        else if (button == MenuButtonId.LogViewer) s.Push(SqStateLog);
        else if (button == MenuButtonId.GiveUp) AskToLeave(s);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateSettings(StateStack s) => Page(s, SettingsRoot, Model!.SelectedMenuButtonId != MenuButtonId.Exit);

    private StateStackResult SqStateLog(StateStack s)
    {
        if (s.Phase == 0) LogPage?.Open(Model!);
        var isRead = LogPage?.Read(Dt, Tapped && !IsTouchingPanel) == true;
        if (!isRead || IsLate) LogPage?.Close();
        return Page(s, LogRoot, isRead);
    }

    private StateStackResult Page(StateStack s, Transform? page, bool stays)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            Show(page);
        }
        else if (IsLate || !stays)
        {
            Show(MainContents);
            s.Pull();
        }

        return StateStackResult.Yield;
    }

    /// <summary>The fight may end while the player is still thinking: then nobody gives up.</summary>
    private void AskToLeave(StateStack s)
    {
        var dialog = SystemUI.Dialog(
            Context!.IsPlayerRole ? "FIGHT-GIVEUP" : "FIGHT-EXIT_ROOM", result => SoundManager.PlayCommon(result.Id == 0 ? "cancel" : "decide_small"));
        SystemUI.Ask(s, dialog, answer =>
        {
            _leavesFight = answer == 1;
            if (_leavesFight) s.Pull();
        }, late: () => IsLate ? 0 : -1);
    }

    private void Show(Transform? page)
    {
        foreach (var other in new[] { MainContents, SettingsRoot, LogRoot }) GameHelper.SetActive(other, other == page);
    }
}
