using Client.Scripts;
using Nexa;
using Server.Common;
using Sixfold.Game.Boot;

namespace Client.Scenes.Menus;

/// <summary>
/// Links the player to an account at another service, which can then bring the player to a new device. From the title it brings a player here instead.
/// </summary>
public sealed partial class LayerDataLink : SceneLayer<ModelMenuBase>, IOpener
{
    private const int Yes = 1;
    private const float FadeSeconds = 0.15f;
    private const string Select = "Menus_DataLinkSelect";

    public bool IsFromTitle { get; private set; }
    private LayerDataLinkSelect SelectLayer => (LayerDataLinkSelect)Model!.LoadedLayerMap[Select]!;

    Opener IOpener.Opener => Model!.OpenerFor(this);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="isFromTitle">Brings a player here instead of linking one.</param>
    public static Answer Open(StateStack s, IOpener from, bool isFromTitle) => WayIn.Screen<LayerDataLink>(s, from, "Menus_DataLink", isFromTitle);

    /// <param name="argv">The model, and whether the title has opened it.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        IsFromTitle = argv.SafeGetElementAt(1) is true;
        Fsm.Init(CoRun(Fsm));
    }

    private IEnumerator CoRun(StateStack s)
    {
        if (IsFromTitle) SharedStateDelegates.PushStateRequestGetUniqueIdApi(s);
        else SharedStateDelegates.PushStateRequestGetLinkSNSInfoApi(s);
        yield return null;
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
        yield return null;
        // The screen has no picture of its own: whatever is below stays visible.
        MenuStateDelegates.PushStateFadeIn(s, FadeSeconds);
        yield return null;
        yield return CoAsk(s, "DATA_LINK_INTRO");
        while (s.Check) yield return CoChoose(s);
        PullLayer();
    }

    /// <summary>Asks for the service. Check stays true as long as the player can still choose.</summary>
    private IEnumerator CoChoose(StateStack s)
    {
        LayerDataLinkSelect.Open(s, this);
        yield return null;
        var service = SelectLayer.Service;
        if (service == gv.InheritSNSTypes.None)
        {
            s.Check = false;
            yield break;
        }

        if (SelectLayer.IsLinked(service)) yield return CoAsk(s, "DATA_LINK_103");
        if (s.Check)
        {
            yield return service == gv.InheritSNSTypes.Twitter ? StateTwitter_() : CoSignIn(service);
            yield return InheritCode == "" ? CoTell(s, "DATA_LINK_108", goesOn: true)
                : IsFromTitle ? CoInherit(s, (int)service, InheritCode)
                : CoLink(s, (int)service, InheritCode);
        }
        else
        {
            s.Check = true;
        }
    }

    private IEnumerator CoSignIn(gv.InheritSNSTypes service)
    {
        var isClosed = false;
        SignInWindow.Service.SignIn(service, person => (isClosed, InheritCode) = (true, person?.Ticket ?? ""));
        while (!isClosed) yield return null;
    }

    private static IEnumerator CoLink(StateStack s, int service, string ticket)
    {
        SharedStateDelegates.PushStateRequestLinkSNSApi(s, service, ticket);
        yield return null;
        yield return GameData.Answer<LinkSNSResponse>() != null ? CoTell(s, "DATA_LINK_107", goesOn: false) : CoTell(s, "DATA_LINK_108", goesOn: true);
    }

    private static IEnumerator CoInherit(StateStack s, int service, string ticket)
    {
        SharedStateDelegates.PushStateRequestGetInheritInfoBySNSApi(s, service, ticket, GameData.Uuid);
        yield return null;
        if (GameData.Answer<GetInheritInfoBySNSResponse>() is not { } player)
        {
            yield return CoTell(s, "DATA_LINK_108", goesOn: true);
            yield break;
        }

        yield return CoAsk(s, "DATA_LINK_005", player.Name, player.Fg);
        if (!s.Check)
        {
            s.Check = true;
            yield break;
        }

        SharedStateDelegates.PushStateRequestInheritBySNSApi(s, service, ticket, GameData.Uuid);
        yield return null;
        if (GameData.Answer<InheritBySNSResponse>() == null)
        {
            yield return CoTell(s, "DATA_LINK_108", goesOn: true);
            yield break;
        }

        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        GameData.RemoveApiResponse(GameData.ApiKeyOfLaunch);
        LocalPlayer.Replace(player.UserId, player.Name ?? "");
        SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.Fatal);
        yield return null;
    }

    private static IEnumerator CoTell(StateStack s, string preset, bool goesOn)
    {
        SystemUI.Ask(s, preset);
        yield return null;
        s.Check = goesOn;
    }

    private static IEnumerator CoAsk(StateStack s, string preset, params object?[] argv)
    {
        var answer = 0;
        SystemUI.Ask(s, SystemUI.Dialog(preset, argv, null), chosen => answer = chosen);
        yield return null;
        s.Check = answer == Yes;
    }
}
