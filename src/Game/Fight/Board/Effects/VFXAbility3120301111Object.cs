namespace Client.Scenes.Fight;

/// <summary>A line from the card to each of its targets, as long as the distance between their circles requires. Cards refer to it by this number.</summary>
public sealed class VFXAbility3120301111Object : VFXAbilityObject
{
    public enum SoulType
    {
        Self = 0, MostSmall = 0, ToNext = 1, Small = 1, Midium = 2, Diagonal = 3, Long = 3,
    }

    [Scene] public Transform? SoulSelf, SoulLong, LookToLocator3D;
    [Scene] public Transform[] SoulSmalls = [], SoulMidiums = [];

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        if (source == null || TargetCards.Length == 0) return;
        foreach (var line in (Transform?[])[SoulSelf, SoulLong, .. SoulSmalls, .. SoulMidiums]) GameHelper.SetActive(line, false);
        foreach (var target in TargetCards)
        {
            if (target == null) continue;
            var line = ToSoulType(source.CircleId, target.CircleId) switch
            {
                SoulType.Self => SoulSelf,
                SoulType.ToNext => Free(SoulSmalls),
                SoulType.Midium => Free(SoulMidiums),
                _ => SoulLong,
            };
            GameHelper.SetActive(line, true);
            Put(line, target);
            Look(line, LookToLocator3D);
        }
    }

    public static SoulType ToSoulType(CircleId source, CircleId target)
    {
        var mirror = FightUtil.FlipCircleId(source);
        if (target == source) return SoulType.Self;
        if (target == mirror) return SoulType.Midium;
        if (FightUtil.IsFrontCircle(source) == FightUtil.IsFrontCircle(target) || target == FightUtil.SwapCircleId(source)) return SoulType.ToNext;
        return target == FightUtil.SwapCircleId(mirror) ? SoulType.Diagonal : SoulType.Midium;
    }

    private static Transform? Free(Transform[] lines) => Array.Find(lines, line => !line.Object.Active);
}
