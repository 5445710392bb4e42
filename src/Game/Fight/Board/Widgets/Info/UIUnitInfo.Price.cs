namespace Client.Scenes.Fight;

/// <summary>Beside the button: what the ability costs, and what it brings.</summary>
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
    public static string GainOf(string text) => After(": ", text, text.LastIndexOf(": ", StringComparison.Ordinal));

    /// <summary>Without the moment, too: "When this attacks, draw 1" is only offered when this attacks.</summary>
    public static string DeedOf(string text)
    {
        var gain = GainOf(text);
        var isMoment = gain.StartsWith("When ", StringComparison.Ordinal) || gain.StartsWith("If ", StringComparison.Ordinal);
        if (!isMoment) return gain;
        var deed = After(", ", gain, gain.IndexOf(", ", StringComparison.Ordinal));
        return deed.IndexOf(" when ", StringComparison.Ordinal) is > 0 and var moment ? deed[..moment] + "." : deed;
    }

    private static string After(string mark, string text, int at)
    {
        var rest = text[(at < 0 ? 0 : at + mark.Length)..];
        return rest == "" ? "" : char.ToUpperInvariant(rest[0]) + rest[1..];
    }

    private void ShowCost(SceneObject? cost, Label? label, AbilityContext ability, ActionKeyword keyword)
    {
        var count = Context!.AbilityManager!.Blasts(ability, keyword);
        GameHelper.SetActive(cost, count > 0);
        Say(label, $"{count}");
    }
}
