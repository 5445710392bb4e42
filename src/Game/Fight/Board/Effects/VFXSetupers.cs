namespace Client.Scenes.Fight;

/// <summary>What a template adds to its effect's setup without needing an effect class of its own.</summary>
public abstract class VFXSetuperBase : Component
{
    public abstract void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets);
}

/// <summary>The effect takes the card along.</summary>
public sealed class VFXCardSetParentSetuper : VFXSetuperBase
{
    [Scene] public Transform? CardNodeParentLocator;

    public override void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets)
    {
        var card = targets.FirstOrDefault();
        if (CardNodeParentLocator == null || card?.IsDrawn != true) return;
        card.StopAllTweeners();
        card.Transform.SetParent(CardNodeParentLocator, keep: true);
    }
}

/// <summary>Particles in the colour of the card's clan. The lists belong together; an unknown clan changes nothing.</summary>
public sealed class VFXClanColorSetuper : VFXSetuperBase
{
    [Scene] public byte[] Clans = [];
    [Scene] public Color[] Colors = [];
    [Scene] public Emitter[] Particles = [];

    public override void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets)
    {
        if (targets.FirstOrDefault()?.Unit is { } unit) SetColorGradient(unit.Clan);
    }

    public void SetColorGradient(byte clan)
    {
        var index = Array.IndexOf(Clans, clan);
        if (index < 0) return;
        foreach (var emitter in Particles) emitter.StartColor = Colors[index];
    }
}

public sealed class VFXDamageSetuper : VFXSetuperBase
{
    [Scene] public Transform? DamageOfSourcePlayer, DamageOfTargetPlayer;

    public override void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets)
    {
        Put(DamageOfSourcePlayer, source);
        Put(DamageOfTargetPlayer, targets.FirstOrDefault());
    }

    private static void Put(Transform? locator, CardNodes? card)
    {
        var zone = card?.Player?.UIContext?.DamageZone?.Transform;
        if (locator != null && zone != null) locator.Position = zone.Position;
    }
}

public sealed class VFXLookAtSetuper : VFXSetuperBase
{
    [Scene] public Transform? LookToLocator, DoLookLocator;

    public override void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets) => VFXObjectBase.Look(DoLookLocator, LookToLocator);
}

/// <summary>Attaches the effect itself to the target's circle.</summary>
public sealed class VFXThisSetParentTargetCircle : VFXSetuperBase
{
    public override void SetUp(ModelFight model, CardNodes? source, CardNodes?[] targets)
    {
        var card = targets.FirstOrDefault();
        var circle = card?.OnCircle == true ? card.Player?.GetCircleController(card.CircleId)?.Transform : null;
        if (circle != null) Transform.SetParent(circle, keep: false);
    }
}
