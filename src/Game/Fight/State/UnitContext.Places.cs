namespace Client.Scenes.Fight;

/// <summary>Where the unit is, and what it may do from there.</summary>
public sealed partial class UnitContext
{
    public bool OnCircle => _circleId != CircleId.None;
    public bool IsSpearhead => FightUtil.IsSpearheadCircle(_circleId);
    public bool IsRearguard => FightUtil.IsRearguardCircle(_circleId);
    public bool IsFrontPlaced => FightUtil.IsFrontCircle(_circleId);
    /// <summary>Also true off the field.</summary>
    public bool IsRearPlaced => FightUtil.IsRearCircle(_circleId);
    public bool OnPublicZone => _zoneId is >= ZoneId.Field and <= ZoneId.Lock;

    public bool IsAttackable => IsStanding && IsTurnUnit && IsFrontPlaced && !Locked && !RestraintEnabled && !CanNotAttack;
    public bool IsBoostable => IsStanding && IsTurnUnit && IsRearPlaced && HasBoostSkill && !Locked && !CanNotBoost;
    public bool IsMovable => !IsSpearhead && !Locked && !Paralyzed;
    public bool IsStandable => IsResting && !Paralyzed && !CanNotStand;
    public bool IsFaceDown => _usedAsCost || Deleted || Locked || IsFaceDownByBind;

    public void SetZone(ZoneId zoneId) => _zoneId = zoneId;
    public void SetFieldOrder(int order) => _fieldOrder = order;

    public void SetCircle(CircleId circleId)
    {
        _circleId = circleId;
        if (!IsRearguard) _fieldOrder = 0;
    }

    /// <summary>A unit that leaves the field loses whatever it gained there.</summary>
    public void RemoveFromCircle()
    {
        (_zoneId, _circleId, _fieldOrder) = (ZoneId.None, CircleId.None, 0);
        Reset(invalidate: false);
    }

    /// <summary>Whether one unit may attack the other.</summary>
    public static bool CanAim(UnitContext? attacker, UnitContext? target)
    {
        if (!IsValid(attacker) || !IsValid(target) || IsAlly(attacker, target)) return false;
        if (target.Player?.HasIntercept == true && !attacker.IgnoreIntercept) return !target.IsSpearhead && target.HasInterceptSkill && target.IsFrontPlaced;
        if (target.IsFrontPlaced || attacker.CanAimRear) return true;
        return attacker.CanAimRearOpposite && target._circleId == FightUtil.FlipCircleId(FightUtil.SwapCircleId(attacker._circleId));
    }
}
