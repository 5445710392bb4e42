using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the player can say to the other side: a few emotes per fight, and once the announcement of the last attack.</summary>
public sealed class LayerEmote : LayerViewBase
{
    private const float HoldSeconds = 0.5f;

    /// <summary>The emote that a button sends, and what it's for.</summary>
    private static readonly Dictionary<MenuButtonId, (int Emote, InstantMessageId Hint)> Emotes = new()
    {
        [MenuButtonId.Emote_Final] = (5, InstantMessageId.EmoteFinal),
        [MenuButtonId.Emote_Greeting] = (1, InstantMessageId.EmoteGreeting),
        [MenuButtonId.Emote_Praise] = (2, InstantMessageId.EmotePraise),
        [MenuButtonId.Emote_Think] = (4, InstantMessageId.EmoteThink),
        [MenuButtonId.Emote_Surprise] = (3, InstantMessageId.EmoteSurprise),
    };

    private readonly List<FacialSkin> _faces = [];
    private bool _hasFolded;

    /// <summary>Brings the buttons from the portrait to their places.</summary>
    [Scene] public ClipPlayer? IconAnime;
    [Scene] public LongTapButton[] Buttons = [];
    /// <summary>Per fight.</summary>
    [Scene] public int MaxEmoteCount = 5;

    /// <summary>Under the finger.</summary>
    public MenuButtonId LastTouchButton { get; private set; }
    /// <summary>How long the finger has rested there; at 1 the hint appears.</summary>
    public float Ratio { get; private set; }
    /// <summary>The button that is being charged.</summary>
    public LongTapButton? TapObject { get; private set; }

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Default;

    private UIEmotion? Emotion => Player!.Emotion;
    private bool IsOver => Player!.EmoteCount >= MaxEmoteCount;
    private bool IsSpeaking => Emotion is var face && face != null && face.TalkWindow != null;

    protected override void Open()
    {
        (LastTouchButton, Ratio) = (MenuButtonId.None, 0);
        // An open hand leaves no room for what fighters say; it opens again later.
        _hasFolded = Player!.HandsLayoutMode == HandsLayoutMode.Seq;
        if (_hasFolded) Player.ToggleHandsLayoutMode();
        ResetIcons();
        foreach (var button in Buttons) GameHelper.SetActive(button, !IsOver && !IsSpeaking);
        if (IsOver) Model!.RequestInstantMessage(InstantMessageId.EmoteOverCount, false);
        if (IsOver || IsSpeaking) return;
        ShowFaces();
        IconAnime?.Play();
        Model!.RequestInstantMessage(InstantMessageId.EmoteLastCount, false, MaxEmoteCount - Player!.EmoteCount);
    }

    protected override void Close()
    {
        CancelCharge();
        if (_hasFolded && Player!.HandsLayoutMode == HandsLayoutMode.Arc) Player.ToggleHandsLayoutMode();
        _hasFolded = false;
        foreach (var face in _faces) World.Destroy(face.Object);
        _faces.Clear();
    }

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        var chosen = Model!.SelectedMenuButtonId;
        if (Context!.HasTimedOut || Context.HasJudged || Model.OverlayRequested || Model.DisconnectedFromRooms || IsOver || IsSpeaking || chosen == MenuButtonId.Exit
            || Player!.HandsLayoutMode == HandsLayoutMode.Seq) return Leave(s, Closed);
        if (IsTouching) Touch(BehaviourProxy.GetAs<LongTapButton>(GetProxyAtNativePosition()));
        else if (TouchEnded) chosen = LetGo(chosen);
        if (!Emotes.TryGetValue(chosen, out var said)) return StateStackResult.Yield;
        ResetIcons();
        Model.ResetInstantMessage();
        SendCommand(said.Emote);
        return Leave(s, Closed);
    }

    /// <summary>Letting go sends the touched emote. Only the last attack's button sends its own, once it is charged.</summary>
    private MenuButtonId LetGo(MenuButtonId chosen)
    {
        var left = LastTouchButton;
        LastTouchButton = MenuButtonId.None;
        if (left == MenuButtonId.Emote_Final && TapObject != null && !TapObject.FinalturnEnabled)
        {
            // After a short tap the hint explains what it takes, and the others can be tapped again.
            CancelCharge();
            ResetIcons();
            Model!.RequestInstantMessage(Emotes[left].Hint, false);
        }

        return left is MenuButtonId.None or MenuButtonId.Emote_Final ? chosen : left;
    }

    private void Touch(LongTapButton? button)
    {
        if (button != null && button.Type == LastTouchButton)
        {
            Hint(button);
            return;
        }

        CancelCharge();
        (LastTouchButton, Ratio) = (button == null ? MenuButtonId.None : button.Type, 0);
        if (button == null)
        {
            ResetIcons();
            Model!.ResetInstantMessage();
            return;
        }

        var mayCharge = button.Type == MenuButtonId.Emote_Final && !Player!.FinalTurnUsed;
        foreach (var other in Buttons) other.SetEnable(other == button && (mayCharge || button.Type != MenuButtonId.Emote_Final));
        if (mayCharge) (TapObject = button).Setup(Model!, Gesture!);
        else if (button.Type == MenuButtonId.Emote_Final) Model!.RequestInstantMessage(InstantMessageId.EmoteAlreadyFinal, false);
        else SoundManager.PlayFight("select");
    }

    private void Hint(LongTapButton button)
    {
        Ratio = Math.Min(1, Ratio + Dt / HoldSeconds);
        if (button.Type == MenuButtonId.Emote_Final && (Player!.FinalTurnUsed || button.FinalturnEnabled)) return;
        if (Ratio < 1) Model!.ResetInstantMessage();
        else Model!.RequestInstantMessage(Emotes[button.Type].Hint, false);
    }

    private void CancelCharge()
    {
        if (TapObject != null) TapObject.ResetCounter();
        TapObject = null;
    }

    private void ResetIcons()
    {
        foreach (var button in Buttons) button.SetEnable(button.Type != MenuButtonId.Emote_Final || !Player!.FinalTurnUsed);
    }

    /// <summary>Each button shows the face that goes with its emote.</summary>
    private void ShowFaces()
    {
        var skin = Emotion == null ? null : Emotion.Skin;
        if (skin == null) return;
        foreach (var button in Buttons)
        {
            var face = World.Copy(skin.Object).Get<FacialSkin>()!;
            face.SetExpression(GameData.CharacterIdToEmoteTable(Player!.Settings!.SkinId, Emotes[button.Type].Emote)?.ExpressionId ?? 1);
            GameHelper.SetParentAndResetSRT(face.Transform, button.Face);
            GameHelper.SetActive(face, true);
            _faces.Add(face);
        }
    }

    private void SendCommand(int emote)
    {
        var command = new CommandEmote(Player!.PreemptiveId, emote);
        Model!.SendRPCCommand(command);
        command.Redo(Context!, Model);
    }
}
