namespace Client.Scenes.Fight;

/// <summary>Turns the prepared setup into a fight that can begin, and fills the stacks with its start.</summary>
public sealed partial class SceneFight
{
    /// <summary>Prepared decks for a scene that is entered without a setup. Each wins half of the fights between them.</summary>
    private const int OwnDeckIndex = 2, OtherDeckIndex = 3;

    /// <summary>Lets scripts that play by hand put other cards into these decks.</summary>
    internal static readonly PerWorld<Action<SettingData>?> Dealer = new(() => null);

    private void InitializeInternal()
    {
        // A caller that brings its own fight decides what runs.
        if (Context.IsValid) return;
        LoadingFinished = false;
        var settings = ModelFight.GetSettingData() ?? InitializeDebugFight();
        Context.SetSettingData(settings);
        if (settings.SavedFilePath == "")
        {
            BeginFight(settings);
        }
        else if (RestoreSavedFight() is { } restored)
        {
            settings = restored;
            ResumeFight(restored);
        }
        else
        {
            LeaveUnreadableFight(settings);
            return;
        }

        ListenToRoom();
        CommState.Init(CoStateJoinRoom(CommState));
        if (settings.FightType is not (FightType.Tutorial or FightType.Training)) Model!.CameraControl?.SetToPerspective(GameOptions.CameraProjection);
        Model!.RequestAutoMode(Context.AutoModeEnabled && Context.AutoModeRequired);
        if (Context.AutoModeRequired) Model.RecallAutoSpeed();
    }

    private void BeginFight(SettingData settings)
    {
        Context.SetPreemptiveIndex(CommitPreemptive(settings));
        Model!.Setup(null);
        if (settings.IsPlayer)
        {
            MainState.Init(SqStateStartAsPlayer);
            if (Context.IsStoryFight) MainState.Push(SqStateInitAdditional);
            MainState.Push(CoStateStart(MainState, willVs: true));
        }
        else
        {
            MainState.Init(SqStateStartAsSpectator);
        }

        MainState.Push(CoStateInit(MainState));
        Context.Validate();
    }

    private void ResumeFight(SettingData settings)
    {
        if (!settings.IsPlayer)
        {
            MainState.Init(SqStateStartAsSpectator);
            MainState.Push(CoStateSyncAsSpectator(MainState));
        }
        else if (settings.IsSinglePlayer)
        {
            MainState.Init(SqStateStartAsPlayer);
            MainState.Push(SqStateInitAdditional);
            MainState.Push(SqStateRestore);
            Context.Validate();
        }
        else
        {
            MainState.Init(SqStateStartAsPlayer);
            MainState.Push(CoStateSyncAsGuest(MainState, reboot: true));
        }

        if (!OpensWithVersus) MainState.Push(SqStateRequestBgm);
        MainState.Push(CoStateInit(MainState));
    }

    /// <summary>Who moves first, as index 0 or 1. It is drawn from user ids and seeds alone: two clients hold the sides in opposite order.</summary>
    internal static int CommitPreemptive(SettingData settings)
    {
        var (p1, p2) = (settings.P1!, settings.P2!);
        // 0 means not drawn yet. Computers have that id, too, but aren't always first. A second draw gives the same answer: the seeds are the same.
        if (settings.PreemptiveUserId != 0 && settings.PreemptiveUserId == p1.UserId) return 0;
        if (settings.PreemptiveUserId != 0 && settings.PreemptiveUserId == p2.UserId) return 1;
        var (low, high) = p1.UserId < p2.UserId ? (p1, p2) : (p2, p1);
        var first = new MtRand(low.RandSeed | high.RandSeed << 16).Range(0, 10000) < 5000 ? low : high;
        settings.PreemptiveUserId = first.UserId;
        return first == p1 ? 0 : 1;
    }

    private static SettingData InitializeDebugFight()
    {
        var settings = new SettingData();
        // Decks with a mind of their own are for easy fights.
        var decks = GameData.DeckTable!.Records.Where(deck => deck.AIAssetName == 0).ToArray();
        var (p1, p2) = (settings.P1!, settings.P2!);
        (p1.RandSeed, p1.UserName, p1.UserId, p1.Comment) = (SettingData.Player.NewSeed(), "Player", Clock.Now.Ticks, "Hello!");
        (p1.IsCpu, p1.ShouldShuffle, p1.ShouldShowHand) = (false, true, true);
        p1.Setup(decks[OwnDeckIndex].Id, overrideUserName: false);

        p2.ReadBytes(p1.ToBytes());
        (p2.RandSeed, p2.UserName, p2.UserId, p2.Comment) = (SettingData.Player.NewSeed(), "CPU", p1.UserId + 1, p1.Comment + "(Clone)");
        (p2.IsCpu, p2.SleeveId, p2.ShouldShowHand) = (true, 0, false);
        p2.Setup(decks[OtherDeckIndex].Id, overrideUserName: false);
        Dealer.Value?.Invoke(settings);
        ModelFight.SetSettingData(settings);
        return settings;
    }
}
