namespace Client.Scenes.Fight;

/// <summary>Abilities that the player uses whenever they like.</summary>
public sealed partial class UIUnitInfo
{
    private const string Gap = "<size=50%>\n<size=100%>";

    public AbilityContext[] Abilities { get; private set; } = [];
    public int ActivateIndex { get; private set; }
    public AbilityContext? ActivatedAbility => Abilities.SafeGetElementAt(ActivateIndex);

    /// <summary>Returns whether any can be used at this moment of the fight.</summary>
    private bool OfferAbilities(UnitContext? unit)
    {
        Abilities = UnitContext.IsValid(unit) ? Context!.AbilityManager!.GetActivetesShouldShowButton(unit) : [];
        var can = UnitContext.IsValid(unit) && ActivatableWithMode && unit.Player?.IsTurnFighter == true
            && Context!.IsPlayerRole && Context.TurnPlayer.IsOwner && Abilities.Length > 0;
        foreach (var tab in AbilityTabs) GameHelper.SetActive(tab, false);
        GameHelper.SetActive(ActivateButton, Abilities.Length == 1);
        GameHelper.SetActive(AbilityButton, Abilities.Length > 1);
        if (ActivateButton != null) ActivateButton.Interactable = can;
        if (AbilityButton != null) AbilityButton.Interactable = can;
        ShowPrice(can && Abilities.Length == 1 ? Abilities[0] : null);
        if (can && Abilities.Length == 1) ColourActivate();
        return can;
    }

    [SceneCall]
    private void OnSelectAbilitiesClicked()
    {
        GameHelper.SetActive(AbilityButton, false);
        GameHelper.SetActive(ActivateButton, true);
        foreach (var tab in AbilityTabs) GameHelper.SetActive(tab, true);
        OnTabClicked(0);
    }

    [SceneCall]
    private void OnTabClicked(int index)
    {
        if (Abilities.SafeGetElementAt(index) is not { } ability) return;
        ActivateIndex = index;
        foreach (var (i, tab) in AbilityTabs.Index()) tab.Interactable = i != index;
        Tell(Gap + GameData.GetAbilityText(ability.Id, true));
        if (ActivateButton != null) ActivateButton.Interactable = true;
        ShowPrice(ability);
        ColourActivate();
    }

    /// <summary>Uses the ability, or says why it can't be used.</summary>
    [SceneCall]
    private void OnActivateClicked()
    {
        var ability = ActivatedAbility;
        if (!AbilityContext.IsValid(ability)) return;
        var error = Context!.AbilityManager!.GetActivateError(ability);
        if (error == ActivateError.Activatable) Model!.OnMenuButtonClicked(MenuButtonId.AbilityActivate);
        else InstantMessageHelper.TryRequestWhenActivateError(Model!, error);
    }

    private void ColourActivate()
    {
        var usable = ActivatedAbility != null && Context!.AbilityManager!.GetActivateError(ActivatedAbility) == ActivateError.Activatable;
        if (ActivateButton?.Face != null) ActivateButton.Face.Color = ActivateColors[usable ? 1 : 0];
    }
}

/// <summary>The same panel for a single ability.</summary>
public sealed class UIUnitWithAbiltiyInfo : UnitPanel<AbilityContext>
{
    protected override UnitContext? UnitOf(AbilityContext? item) => item?.Owner;

    public void SetUp(AbilityContext? ability) => Ask(ability);

    protected override void Apply()
    {
        if (UnitContext.IsValid(RequestUnit)) Describe(RequestUnit, RequestUnit.Name, GameData.GetAbilityText(Request!.Id, false) + "\n");
    }
}
