using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A letter has come, and the name on it is missing. It can't be left empty.</summary>
public sealed class LayerTutorialInputName : LayerMenuInputDialogBase
{
    private const float PostmarkSeconds = 0.6f, FoldSeconds = 0.3f, Trace = 0.65f;

    /// <summary>The postmark, which falls onto the stamp once the name is written.</summary>
    [Scene] private ClipPlayer? _postmark;
    /// <summary>The postwoman holds up the letter until the name is written.</summary>
    [Scene] private FighterStage? _postwoman;
    [Scene] private ObjectPool? _pool;
    [Scene] private long _postwomanSkin;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="row">The sub-step's.</param>
    public static Answer Open(StateStack s, IOpener from, long row) =>
        WayIn.Dialog<LayerTutorialInputName>(s, from, "Tutorial_InputName", row, from.Opener.Screens);

    /// <param name="argv">Answer, camera, the sub-step's row and the scene's screens.</param>
    public override void Initialize(object?[]? argv)
    {
        var limit = MenuDefines.PlayerNameCharacterLimit;
        // A player who was thrown out after writing their name finds it there again.
        var name = GameData.IsEmptyLocalUserName ? GameData.GetLocalizedText("TUTORIAL_INPUTNAME_DEFAULT") : GameData.LocalUserName;
        var body = GameData.GetLocalizedText("TUTORIAL_INPUTNAME_BODY", limit);
        base.Initialize([argv![0], argv[1], new InputDialogArgv { BodyText = body, DefaultInputText = name, CharacterLimit = limit }]);
        // A faint text that can't be accepted would look like a name.
        InputField!.Placeholder = "";
        GameHelper.SetActive(_postmark, false);
    }

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        Fsm.Push(CoStand());
        return true;
    }

    protected override void OnValueChanged(string word)
    {
        base.OnValueChanged(word);
        OKButton?.Interactable = !string.IsNullOrWhiteSpace(word);
        // The name has come off: the faint text only counts once the player accepts it.
        Ink(GameData.IsEmptyLocalUserName && word == DefaultInputText ? Trace : 1);
    }

    protected override void PushStateCancel(StateStack s) { }

    /// <summary>While the old name is there, typing replaces it: the player needn't tap the line first.</summary>
    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (!InputField!.Focused && InputField.Text == DefaultInputText && Input.Touches.Count == 0) InputField.FocusAll();
        return base.StateIdle_(s);
    }

    /// <summary>The postwoman folds away behind the letter. She can't fade with the page: the figure's sheets would show through one another.</summary>
    private void FoldAway(Transform figure)
    {
        const float toLetter = 584;
        var place = figure.AnchoredPosition;
        Tween.Run(this, 1, 0, FoldSeconds, Ease.InQuad, left =>
        {
            figure.LocalScale = new(1, left, 1);
            figure.AnchoredPosition = place with { Y = place.Y - (1 - left) * toLetter };
        });
    }

    private void Ink(float alpha) => InputField!.Line!.Object.GetOrAdd<Group>().Alpha = alpha;

    private IEnumerator CoStand()
    {
        MenuStateDelegates.PushStateFigureLoader(Fsm, [_postwomanSkin], _pool!);
        yield return null;
        _postwoman?.Show(_pool, _postwomanSkin, "hold");
        _postwoman?.Figure?.StaysInMood = true;
    }

    protected override IEnumerator CoAccept(StateStack s)
    {
        Ink(1);
        GameData.TrackUser(false);
        SharedStateDelegates.PushStateRequestChangeNameApi(s, Result!.ResultInputDialogText);
        yield return null;
        if (s.Error != 0)
        {
            MenuStateDelegates.PushStateSoftwareResetByRebootError(s, ResetReason.BackToTitle);
            yield return null;
        }

        GameData.LocalUserName = Result.ResultInputDialogText;
        GameHelper.SetActive(_postmark, true);
        _postmark?.Play();
        SoundManager.PlayCommon("decide_big");
        yield return SharedCoroutines.WaitForRealSeconds(PostmarkSeconds - FoldSeconds);
        FoldAway(_postwoman!.Transform);
        yield return SharedCoroutines.WaitForRealSeconds(FoldSeconds);
    }
}
