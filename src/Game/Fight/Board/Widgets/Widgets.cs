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

/// <summary>A side's damage beside the board.</summary>
public sealed partial class UIDamagePanel : TaskNode
{
    public void SetLayer(int layer) => NotBuilt.Answer();
}

/// <summary>The power of the units in a battle, counting towards each new value.</summary>
public sealed partial class UIBattlePower : Component
{
    public bool IsBusy => false;
    /// <summary>Shown now.</summary>
    public bool IsActive => NotBuilt.Answer(false);

    public void Setup(PlayerContext player, UnitContext?[]? units) => NotBuilt.Answer();
    public void Reset() => NotBuilt.Answer();
    public void SetPower(int value, bool overwrite) => NotBuilt.Answer();
    public bool ConstainsUnit(int uniqueId) => NotBuilt.Answer(false);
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

/// <summary>When hints are shown: only to who plays by hand on this client.</summary>
public static class InstantMessageHelper
{
    public static bool GetShouldShow(PlayerContext? player) => player != null && player.IsOwner && player.IsManualOperation;

    public static void TryRequestWhenHandMax(ModelFight model, PlayerContext player)
    {
        if (GetShouldShow(player) && player.HandCardCount > 7) model.RequestInstantMessage(InstantMessageId.HandNearMax, isPerpetual: false);
    }

    /// <summary>Tells why this ride phase passes by.</summary>
    public static void TryRequestWhenRideDisable(ModelFight model, PlayerContext player)
    {
        if (GetShouldShow(player)) NotBuilt.Answer();
    }

    public static void TryRequestWhenTimeOut(ModelFight model, PlayerContext player) =>
        model.RequestInstantMessage(player.IsOwner ? InstantMessageId.TimeOutAlly : InstantMessageId.TimeOutOppo, isPerpetual: false);
}
