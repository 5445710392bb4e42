namespace Client.Scenes.Fight;

/// <summary>From an ability's card to those that it concerns.</summary>
public class VFXAbilityObject : VFXObjectBase
{
    [Scene] public Transform? SourceLocator3D, TargetLocator3D;
    [Scene] public VFXSetuperBase[] Setuper = [];

    public virtual void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        Setup(model);
        (SourceCard, TargetCards) = (source, targets ?? []);
        Put(SourceLocator3D, source);
        Put(TargetLocator3D, TargetCard);
        foreach (var setuper in Setuper) setuper.SetUp(model, source, TargetCards);
    }
}

/// <summary>Also shows where the called card will land.</summary>
public sealed class VFXAbilityCircleObject : VFXAbilityObject
{
    [Scene] public Transform? CallCircleLocator3D;

    public void UniqueSetUp(CircleController? circle)
    {
        if (CallCircleLocator3D != null && circle != null) CallCircleLocator3D.Position = circle.Transform.Position;
    }
}

/// <summary>Between the two units in a battle. Without an attack its places stay where the template has them.</summary>
public sealed class VFXAbilityBattleObject : VFXAbilityObject
{
    [Scene] public Transform? OffenceLocator, DefenceLocator, MiddleLocator;

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        var attack = model.Context.AttackContext;
        if (attack.GetOffenceUnit() == null) return;
        var (offence, defence) = (PlaceOf(attack.OffenceId), PlaceOf(attack.DefenceId));
        Put(OffenceLocator, offence);
        Put(DefenceLocator, defence);
        Put(MiddleLocator, (offence + defence) / 2);

        Vector3 PlaceOf(int id)
        {
            var card = model.UniqueIdToCard(id, createIfMissing: true);
            return card?.IsDrawn == true ? card.Transform.Position : Vector3.One;
        }
    }
}

public sealed class VFXAbilityDeckObject : VFXAbilityObject
{
    [Scene] public Transform? DeckOfSourceAllyPlayer, DeckOfSourceOppoPlayer;

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        Put(DeckOfSourceAllyPlayer, source?.Player?.UIContext?.Library?.Transform?.Position);
        Put(DeckOfSourceOppoPlayer, source?.Player?.Oppo?.UIContext?.Library?.Transform?.Position);
    }
}

public sealed class VFXAbilityLookAtObject : VFXAbilityObject
{
    [Scene] public Transform? LookToLocator, DoLookLocator;

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        Look(DoLookLocator, LookToLocator);
    }
}

/// <summary>On the mats of both sides, and in the middle of the cards' rows.</summary>
public sealed class VFXAbilityPlayMatObject : VFXAbilityObject
{
    [Scene] public Transform? PlaymatOfSourcePlayer, MiddleCircleOfSource, PlaymatOfTargetPlayer, MiddleCircleOfTarget;

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        Lay(PlaymatOfSourcePlayer, MiddleCircleOfSource, source);
        Lay(PlaymatOfTargetPlayer, MiddleCircleOfTarget, TargetCard);
    }

    private static void Lay(Transform? mat, Transform? middle, CardNodes? card)
    {
        Put(mat, card?.Player?.UIContext?.Playmat?.Transform?.Position);
        if (card?.IsDrawn == true) Put(middle, card.Transform.Position with { X = 0 });
    }
}

/// <summary>Carries the card away.</summary>
public sealed class VFXRetreatObject : VFXAbilityObject
{
    [Scene] public Transform? CardBase, CardNodeLocator;

    public override void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        base.Setup(model, source, targets);
        var card = TargetCard;
        if (card?.IsDrawn != true) return;
        Transform.SetParent(card.Player?.UIContext?.Root3D, keep: false);
        card.StopAllTweeners();
        if (CardBase != null) CardBase.LocalAngles = new(90, 0, card.Tilt);
        if (CardNodeLocator == null) return;
        card.Transform.SetParent(CardNodeLocator, keep: false);
        card.Transform.LocalPosition = Vector3.Zero;
    }
}
