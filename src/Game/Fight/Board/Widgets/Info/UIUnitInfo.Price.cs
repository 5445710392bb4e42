namespace Client.Scenes.Fight;

/// <summary>Beside the button: what the ability takes, and what one gets for it.</summary>
public sealed partial class UIUnitInfo
{
    [Scene] public SceneObject? Price, CounterBlast, SoulBlast;
    [Scene] public Label? FlipCount, SpendCount, Gain;

    private void ShowPrice(AbilityContext? ability)
    {
        GameHelper.SetActive(Price, ability != null);
        if (ability == null) return;
        ShowCost(CounterBlast, FlipCount, ability, ActionKeyword.CounterBlast);
        ShowCost(SoulBlast, SpendCount, ability, ActionKeyword.SoulBlast);
        Say(Gain, GainOf(GameData.GetAbilityText(ability.Id, false)));
    }

    /// <summary>Rules texts say "where: for what price: what happens".</summary>
    public static string GainOf(string text)
    {
        var gain = text[(text.LastIndexOf(": ", StringComparison.Ordinal) is >= 0 and var at ? at + 2 : 0)..];
        return gain == "" ? "" : char.ToUpperInvariant(gain[0]) + gain[1..];
    }

    private void ShowCost(SceneObject? cost, Label? label, AbilityContext ability, ActionKeyword keyword)
    {
        var count = Context!.AbilityManager!.Blasts(ability, keyword);
        GameHelper.SetActive(cost, count > 0);
        Say(label, $"{count}");
    }
}
