using Client.Scenes.Menus;
using Nexa;
using Server.Common;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Debug;

/// <summary>Plays the title and the way home without a screen, with the requests that the screens push.</summary>
public sealed class TalkClient
{
    private const int PatientFrames = 1800, PatientDialogs = 12;
    private StateStack _screen = new();
    private readonly HeadlessHost _host;
    private readonly CallLog _log;

    public TalkClient(HeadlessHost host, HttpMessageHandler server, TextWriter output)
    {
        _host = host;
        host.Http = _log = new(server, output);
        Loop.Start(host);
        Managers.Stand();
    }

    public DateTime Now => _host.Now;
    private static gv Player => gv.Instance!;

    /// <summary>Moves this machine's clock.</summary>
    public void Wait(TimeSpan time) => _host.Now += time;

    /// <summary>Null when the player has arrived at home, otherwise what went wrong.</summary>
    public string? Start() =>
        Ask(SharedStateDelegates.PushStateGetDomainSequence)
        ?? Ask(SharedStateDelegates.PushStateLoginSequence)
        ?? Ask(SharedStateDelegates.PushStateRequestGetBuyGemListApi)
        ?? (GameData.HasTutorialStoryFinished ? null : PlayTutorial())
        ?? Ask(s => SharedStateDelegates.PushStateRequestCheckBeforeTransitionHomeApi(s, true))
        ?? Ask(s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, false))
        ?? Ask(SharedStateDelegates.PushStateRequestGetInformationListApi)
        ?? Ask(SharedStateDelegates.PushStateRequestGetQuestListApi)
        ?? AskBanners(BannerCategory.Gacha)
        ?? AskBanners(BannerCategory.ItemExchange)
        ?? Ask(SharedStateDelegates.PushStateRequestGetBuyGemListApi)
        ?? AskBanners(BannerCategory.Home);

    /// <summary>Runs a request to its end. Null: the server accepted it.</summary>
    public string? Ask(Action<StateStack> push)
    {
        push(_screen);
        for (var frames = 0; !_screen.IsEmpty; frames++)
        {
            var dialogs = SystemUI.NoticeLayer;
            if (dialogs != null && dialogs.IsActive) return $"A dialog asks: {dialogs.Handles[0].Description}";
            if (frames > PatientFrames) return $"No end in sight: {_screen}";
            Loop.Frame();
            _screen.Tick();
        }
        return _screen.Error == 0 ? null : $"The server refuses with {(ErrorCode)_screen.Error}";
    }

    /// <summary>Logs in if necessary, and requests what the home screen and its quests show.</summary>
    public string? ComeHome() =>
        Ask(SharedStateDelegates.PushStateLoginSequence) ?? Ask(s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true))
        ?? Ask(SharedStateDelegates.PushStateRequestGetQuestListApi);

    /// <summary>Runs a request and presses the first button of each dialog. Null: it finished, with this code.</summary>
    public string? Press(Action<StateStack> push, out ErrorCode code)
    {
        var dialogs = 0;
        LayerNotice.Handle? open = null;
        push(_screen);
        for (var frames = 0; !_screen.IsEmpty || open is { Closed: false }; frames++)
        {
            var layer = SystemUI.NoticeLayer;
            if (layer != null && layer.IsActive && layer.Handles[0] != open) (open, dialogs) = (layer.Handles[0], dialogs + 1);
            if (open is { Closed: false, CloseReason: null, Focused: true }) open.DoSelect(0);
            if (dialogs > PatientDialogs || frames > PatientFrames)
            {
                code = (ErrorCode)_screen.Error;
                _screen.Term();
                _screen = new();
                return $"no end in sight after {code}";
            }
            Loop.Frame();
            _screen.Tick();
        }
        code = (ErrorCode)_screen.Error;
        return null;
    }

    /// <summary>The current player in one line.</summary>
    public static string Describe() => "player " + Json.Write(new JsonMap
    {
        ["id"] = Player.My?.Id,
        ["friendId"] = Player.My?.FriendId,
        ["fg"] = Player.My?.Fg,
        ["stamina"] = Player.My?.Stamina,
        ["cards"] = Player.UserCardList?.Count,
        ["decks"] = Player.UserDeckList?.Count,
        ["stories"] = Player.UserStoriesList?.Count,
    });

    private string? AskBanners(BannerCategory category)
    {
        _log.Note = $"{(int)category}";
        return Ask(s => SharedStateDelegates.PushStateRequestGetBannerListApi(s, category));
    }

    /// <summary>The name, the prologue and the first three episodes.</summary>
    private string? PlayTutorial()
    {
        var failure = Ask(s => SharedStateDelegates.PushStateRequestChangeNameApi(s, "Newcomer"))
            ?? Ask(s => SharedStateDelegates.PushStateRequestUpdateTutorialStepApi(s, Player.My!.TutorialStep | 1L << 1));
        for (var episode = 0; failure == null && !GameData.HasTutorialStoryFinished; episode++)
        {
            if (Player.UserStoriesList?.Find(story => !story.IsClear) is not { } next || episode == 3)
                return "The tutorial doesn't end after its three episodes";
            failure = Ask(s => SharedStateDelegates.PushStateRequestStartStoryApi(s, next.StoryId))
                ?? Ask(SharedStateDelegates.PushStateRequestGetQuestListApi);
        }
        return failure;
    }
}
