namespace Client.Scenes.Fight;

/// <summary>From the attacker to one defender.</summary>
public sealed class VFXAttackObject : VFXObjectBase
{
    [Scene] public Transform? OffenceLocator3D, DefenceLocator3D, LookToLocator, DoLookLocator;
    [Scene] public bool ShouldRotateY180WhenDefenceP1;
    /// <summary>What prepares the effect for the attacker: a blow has its clan's colours.</summary>
    [Scene] public VFXSetuperBase[] Setuper = [];

    public void Setup(ModelFight model, CardNodes? offence, CardNodes? defence)
    {
        Setup(model);
        (SourceCard, TargetCards) = (offence, defence == null ? [] : [defence]);
        Place(OffenceLocator3D, offence, defence);
        Place(DefenceLocator3D, defence, defence);
        Look(DoLookLocator, LookToLocator);
        foreach (var setuper in Setuper) setuper.SetUp(model, null, [offence]);
    }

    private void Place(Transform? locator, CardNodes? card, CardNodes? defence)
    {
        Put(locator, card);
        if (locator != null && ShouldRotateY180WhenDefenceP1) locator.LocalAngles = new(0, defence?.Player?.IsOwner == true ? 180 : 0, 0);
    }
}
