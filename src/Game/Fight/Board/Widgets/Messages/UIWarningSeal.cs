using Plinth.UI;

namespace Client.Scenes.Fight;

/// <summary>Shows that a player has lost the connection.</summary>
public sealed class UIWarningSeal : FightWidget
{
    public enum MessageId { None, DisconnectedSelf, DisconnectedOppo }

    public sealed class Setting
    {
        [Scene] public string Caption = "";
        [Scene] public Sprite? Sprite;
    }

    [Scene] public Transform? Base;
    [Scene] public TextLocalizer? Caption;
    [Scene] public Image? Frame;
    [Scene] public LegacyAnimator? Animator;
    [Scene] public Setting[] Settings = [];

    public MessageId CurrentId { get; private set; }

    protected override StateStackDelegate First => SqStateInit;

    private MessageId Trouble => !Model!.CommManager.InRoom ? MessageId.DisconnectedSelf : Model.IsDisconnectedOthers || Context!.HasCommandLost ? MessageId.DisconnectedOppo : MessageId.None;

    /// <summary>The local player's connection matters more.</summary>
    public void Show(MessageId id)
    {
        if (id != MessageId.None && CurrentId != MessageId.None && CurrentId < id) return;
        CurrentId = id;
        if (id == MessageId.None || Settings.SafeGetElementAt((int)id - 1) is not { } setting) return;
        if (Caption != null) Caption.TextId = setting.Caption;
        if (Frame != null) Frame.Sprite = setting.Sprite;
    }

    public void Hide() => CurrentId = MessageId.None;

    protected override void Follow(float dt)
    {
        base.Follow(dt);
        Animator?.Tick(dt);
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        if (Context!.IsMultiPlayer) s.Swap(SqStateWait);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateWait(StateStack s)
    {
        var trouble = Trouble;
        if (trouble == MessageId.None) return StateStackResult.Yield;
        Show(trouble);
        Animator?.Play("show");
        s.Swap(SqStateShow);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateShow(StateStack s)
    {
        if (Animator?.IsPlaying == true) return StateStackResult.Yield;
        Animator?.Play("idle");
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Trouble != MessageId.None) return StateStackResult.Yield;
        Hide();
        Animator?.Play("hide");
        s.Swap(SqStateHide);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateHide(StateStack s)
    {
        if (Animator?.IsPlaying != true) s.Swap(SqStateWait);
        return StateStackResult.Yield;
    }
}

/// <summary>Marks a hand card that will return to the library.</summary>
public sealed class UIExchangeMark : Component
{
    [Scene] public Image? Image;

    public CardNodes? Card { get; private set; }

    public void Setup(CardNodes? card)
    {
        Card = card;
        if (card != null) GameHelper.SetParentAndResetSRT(Transform, card.Transform);
        else if (Image != null) Image.Enabled = false;
    }

    public void Reset() => Setup(null);

    protected override void OnLate()
    {
        if (Image != null) Image.Enabled = Card != null && Card.Selected;
    }
}
