namespace Client.Scenes.Fight;

/// <summary>Whether the choice can be made, whether a player must be asked, and what is taken if not.</summary>
public abstract partial class CardSelectorBase
{
    public virtual string AssetNameChooseLayer => "Fight_ChooseZoneCard";

    /// <summary>Copies of one card are interchangeable: among them there is nothing to choose.</summary>
    protected virtual bool CopiesAreEqual => false;

    public virtual bool AppropriateTargets => Adoption switch
    {
        AdoptionType.ForceMax or AdoptionType.AllowUntil or AdoptionType.RandomMax => SelectableUnits.Count > 0,
        AdoptionType.NeedMax => SelectableUnits.Count >= Math.Max(1, MaxCount),
        _ => false,
    };

    public virtual bool ShouldSkipUI
    {
        get
        {
            if (IsChoiceRandom) return true;
            if (Adoption == AdoptionType.AllowUntil) return false;
            if (IsChoiceAll) return true;
            // The first question is also the chance to decline.
            if (Ability.GetShouldPlusSelectOption(IsCost) && !(IsCost && AbilityDefines.ShouldSkipUITargetWithCost(Target.Type))) return false;
            return IsExactlyCount;
        }
    }

    /// <summary>Any choice would come to the same.</summary>
    private bool IsExactlyCount => Adoption switch
    {
        AdoptionType.ForceMax => SelectableUnits.Count is > 0 and var count && (count <= MaxCount || HasOnlyCopies),
        AdoptionType.NeedMax => SelectableUnits.Count == MaxCount || SelectableUnits.Count > MaxCount && HasOnlyCopies,
        _ => false,
    };

    private bool HasOnlyCopies => CopiesAreEqual && SelectableUnits.TrueForAll(unit => unit.AbilityGroupId == SelectableUnits[0].AbilityGroupId);

    public virtual UnitContext[] AutoResolverFunc()
    {
        if (!IsChoiceAll) while (SelectableUnits.Count > MaxCount) SelectableUnits.RemoveAt(Chance.Decide.Int(0, SelectableUnits.Count));
        return [.. SelectableUnits];
    }

    public virtual void SetUpChooseLayer(SceneLayerBase layer, Action<UnitContext[]> onChosen, Action? onCancel, string text) =>
        ((LayerChooseZoneCard)layer).Setup([.. SelectableUnits], IsSelectableFunc, AutoResolverFunc, onChosen, onCancel, text, AskedCount, Adoption, Ability);

    protected int AskedCount => IsChoiceAll ? SelectableUnits.Count : MaxCount;
}
