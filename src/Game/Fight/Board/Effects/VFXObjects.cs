namespace Client.Scenes.Fight;

/// <summary>An effect that plays by itself and may hold the fight meanwhile.</summary>
public abstract partial class VFXObjectBase : TaskNode
{
    public bool IsBlockFightState => NotBuilt.Answer(false);
}

public sealed partial class VFXCardObject : VFXObjectBase
{
    public bool IsEnabling => NotBuilt.Answer(false);
    public void Setup(ModelFight model, CardNodes? card) => NotBuilt.Answer();
}

public partial class VFXAbilityObject : VFXObjectBase
{
    public void Setup(ModelFight model, CardNodes? source, CardNodes?[]? targets) => NotBuilt.Answer();
}

public sealed partial class VFXAbilityCircleObject : VFXAbilityObject
{
    public void UniqueSetUp(CircleController? circle) => NotBuilt.Answer();
}

public sealed partial class VFXAttackObject : VFXObjectBase
{
    public void Setup(ModelFight model, CardNodes? offence, CardNodes? defence) => NotBuilt.Answer();
}
