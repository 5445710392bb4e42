namespace Client.Scenes.Fight;

/// <summary>A fighter's face.</summary>
public sealed partial class UIEmotion : TaskNode
{
    public enum Expression
    {
        Normal = 1, Pleased = 8, Surprise = 9, Impatience = 10, Attack = 11, Damage = 12,
    }

    public void SetExpression(Expression expression) => NotBuilt.Answer();
    public void RequestEmotion(long emoteId) => NotBuilt.Answer();
    public void SetLayer(int layer, bool force) => NotBuilt.Answer();
}

/// <summary>The thinking time in segments.</summary>
public sealed partial class UISegmentedTimer : TaskNode
{
    public void RequestExtend() => NotBuilt.Answer();
    public void RequestReset() => NotBuilt.Answer();
}

/// <summary>Tells at the start who moves first.</summary>
public sealed partial class PreemptiveLabel : Component
{
    public void Setup(PlayerContext player, float seconds) => NotBuilt.Answer();
}
