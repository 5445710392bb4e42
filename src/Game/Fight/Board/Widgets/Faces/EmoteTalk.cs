namespace Client.Scenes.Fight;

/// <summary>The speech bubble beside a portrait. It closes by itself.</summary>
public sealed class EmoteTalk : Component
{
    public const float Seconds = 1.5f;
    private const float Margin = 44, Narrowest = 110, Widest = 290;

    /// <summary>The bubble points at its speaker: one for this client's player, one for the other.</summary>
    [Scene] public SceneObject? PopupBase_owner, PopupBase_oppo;
    [Scene] public Label? TalkText_owner, TalkText_oppo;

    private UIEmotion? _speaker;
    private PlayerContext? _player;
    private float _rest;

    public void Setup(UIEmotion speaker, PlayerContext player, string text)
    {
        (_speaker, _player, _rest) = (speaker, player, Seconds);
        GameHelper.SetActive(PopupBase_owner, player.IsOwner);
        GameHelper.SetActive(PopupBase_oppo, !player.IsOwner);
        if (player.IsOwner) Say(PopupBase_owner, TalkText_owner, text);
        else Say(PopupBase_oppo, TalkText_oppo, text);
        GameHelper.SetActive(Object, true);
    }

    public void Close()
    {
        GameHelper.SetActive(Object, false);
        World.DestroyNow(Object);
    }

    /// <summary>The bubble is as wide as its words; long ones take two lines.</summary>
    private static void Say(SceneObject? bubble, Label? label, string text)
    {
        if (bubble == null || label == null) return;
        label.Text = text;
        bubble.Transform.Resize(Math.Clamp(label.PreferredSize.X + Margin, Narrowest, Widest), bubble.Transform.Size.Y);
    }

    protected override void OnFrame()
    {
        _rest -= Director.DeltaTime;
        if (_rest > 0) return;
        // The hand's layout may have changed meanwhile.
        _speaker?.SetLayer(_player!.HandsLayoutMode == HandsLayoutMode.Seq ? 0 : 1, force: true);
        Close();
    }
}
