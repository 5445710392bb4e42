namespace Client.Scenes.Fight;

/// <summary>From an ability's card to those that it concerns.</summary>
public class VFXAbilityObject : VFXObjectBase
{
    [Scene] public Transform? SourceLocator3D, TargetLocator3D;

    public virtual void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets)
    {
        Setup(model);
        (SourceCard, TargetCards) = (source, targets ?? []);
        Put(SourceLocator3D, source);
        Put(TargetLocator3D, TargetCard);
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
