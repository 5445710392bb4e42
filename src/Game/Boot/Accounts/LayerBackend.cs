using Client.Scenes.Menus;
using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

/// <summary>
/// Moves a player from one device to another. An account at another service is linked to the player here, and brings the player to the other device;
/// a code does the same without an account. The routines for each row are in SNSContext.
/// </summary>
public sealed partial class LayerBackend : SceneLayer<SceneModel>
{
    private const float OpenSeconds = 0.1f, CloseSeconds = 0.2f;
    private const string Exit = "Exit";
    // Shown as rich text, each in its own colour.
    private const string Initialising = "<color=green>初期化中</color>", Unregister = "<color=red>登録解除</color>", Register = "<color=blue>登録実行</color>";

    [Scene] public BackendAuth? BackendAuth;
    /// <summary>The code for another device.</summary>
    [Scene] public Label? BackendAuthLabel;
    /// <summary>Twitter, Facebook, Google, and a typed code.</summary>
    [Scene] public List<SNSContext> Contexts = [];
    [Scene] public TextField? UserIdInput;
    [Scene] public Animator? DialogAnimator;
    [Scene] private Button? _code;
    [Scene] private Label? _note;

    /// <summary>The button that was tapped in this frame.</summary>
    public string ButtonName { get; private set; } = "";
    public string BackendId => BackendAuth == null ? "" : BackendAuth.Id;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ButtonName = "";
        BackendAuthLabel?.Text = "";
        UserIdInput?.Text = "";
        Fsm.Init(CoRun(Fsm));
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        // The exit is remembered while something else is going on.
        if (ButtonName != Exit) ButtonName = "";
    }

    [SceneCall]
    public void OnButtonClicked(string name)
    {
        if (ButtonName == "") ButtonName = name;
    }

    private IEnumerator CoRun(StateStack s)
    {
        if (GameData.IsValidUuid && !GameData.IsEmptyLocalUserId)
        {
            SystemUI.SetProcessingIndicatorActive(true);
            SharedStateDelegates.PushStateLoginSequence(s);
            yield return null;
            if (LayerMain.ShowErrorDialog(s))
            {
                PullLayer();
                yield break;
            }

            yield return CoStateCheckSNSLink(s);
        }

        // On a new device there is no player to link yet: one can only be brought here.
        foreach (var row in Contexts) GameHelper.SetActive(row.RegisterButton, GameData.IsLoggedIn);
        GameHelper.SetActive(_code, GameData.IsLoggedIn);
        if (!GameData.IsLoggedIn) _note?.Text = GameData.GetLocalizedText("DATA_LINK_NEW_DEVICE");
        DialogAnimator?.Trigger("Open");
        yield return SharedCoroutines.WaitForRealSeconds(OpenSeconds);
        while (ButtonName != Exit)
        {
            if (ButtonName != "") yield return CoAct(s, ButtonName.Split('.'));
            yield return null;
        }

        SoundManager.PlayCommon("cancel");
        SystemUI.SetMaskEnabled(false);
        DialogAnimator?.Trigger("Close");
        yield return SharedCoroutines.WaitForRealSeconds(CloseSeconds);
        PullLayer();
    }

    /// <param name="s">This screen's stack.</param>
    /// <param name="name">What to do, and with which row.</param>
    private IEnumerator CoAct(StateStack s, string[] name)
    {
        SoundManager.PlayCommon("decide_small");
        var row = Contexts.Find(row => row.RowName == name[^1]);
        if (name is ["Login", "Backend"]) yield return CoShowCode(s);
        else if (name is ["Link", "Check"]) yield return CoStateCheckSNSLink(s);
        else if (row == null) yield break;
        else if (name[0] == "Login") yield return row.LoginCoroutine(s);
        else if (name[0] == "Activate") yield return CoStateActivate(s, row);
        else
        {
            yield return name[0] == "Register" && row.IsSNSLinking ? row.UnlinkCoroutine(s, BackendAuth!) : row.LinkCoroutine(s, BackendAuth!);
            yield return CoStateCheckSNSLink(s);
        }
    }

    private IEnumerator CoShowCode(StateStack s)
    {
        var code = new Answer();
        BackendAuth.GetCode(code.Succeed, code.Fail);
        yield return code.Wait();
        BackendAuthLabel?.Text = code.Value;
        if (code.Error == null) yield break;
        SystemUI.Ask(s, "DATA_LINK-FRUSTRATION");
        yield return null;
    }

    private IEnumerator CoStateActivate(StateStack s, SNSContext row)
    {
        if (row.Linker is UserIdAuth typed)
        {
            typed.SetUserId(UserIdInput?.Text.Trim() ?? "");
            if (typed.UserId == "")
            {
                SystemUI.Ask(s, "DATA_LINK-NO_CODE");
                yield return null;
                yield break;
            }
        }

        yield return row.ActivateCoroutine(s);
    }

    private IEnumerator CoStateCheckSNSLink(StateStack s)
    {
        foreach (var row in Contexts) row.SetStatus(Initialising, false, "");
        if (BackendId == "") yield return CoEnter(BackendAuth!);
        var status = new Answer();
        BackendAuth!.RequestLinkStatus(() => status.Succeed(""), () => status.Fail(""));
        yield return status.Wait();
        SharedStateDelegates.PushStateRequestGetLinkSNSInfoApi(s);
        yield return null;
        if (s.Error != 0)
        {
            yield return CoFail(s);
            yield break;
        }

        foreach (var row in Contexts)
        {
            row.LinkedId = BackendAuth.GetGenericUserId(row.SNSType);
            row.SetStatus(row.IsSNSLinking ? Unregister : Register, row.IsSNSLinking, row.LinkedId);
        }
    }

    private static IEnumerator CoEnter(BackendAuth backend)
    {
        var entered = new Answer();
        backend.Login(entered.Succeed, entered.Fail);
        yield return entered.Wait();
    }

    /// <summary>Reports a failed call. After some errors the game restarts.</summary>
    private static IEnumerator CoFail(StateStack s)
    {
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
        yield return null;
        SystemUI.Ask(s, "DATA_LINK-FRUSTRATION");
        yield return null;
    }

    /// <summary>An answer that a routine waits for.</summary>
    private sealed class Answer
    {
        private bool _isHere;

        public string Value { get; private set; } = "";
        public string? Error { get; private set; }

        public void Succeed(string value) => (Value, _isHere) = (value, true);
        public void Fail(string error) => (Error, _isHere) = (error, true);

        public IEnumerator Wait()
        {
            while (!_isHere) yield return null;
        }
    }
}
