namespace Sixfold.Game.FightLab;

/// <summary>
/// Abilities put together at random from all words of the card files, each valid for the content check:
/// what somebody might write tomorrow. The same number always gives the same ability.
/// </summary>
internal sealed class RandomAbilities(AbilityWords words)
{
    private static readonly string[] Heads =
    [
        "auto field", "auto field may", "auto field must", "auto lead", "auto rear", "auto rear must", "auto drop", "auto soul", "auto hand",
        "act lead", "act rear", "cont field", "cont rear", "cont soul",
    ];
    /// <summary>Numbers are tried in addition to the words that a value allows. Those that it doesn't accept are never used for it.</summary>
    private static readonly string[] Numbers = ["1", "2", "3", "11", "1000", "5000"];
    private static readonly HashSet<int> Grants = [];

    public string Make(int number)
    {
        var chance = new ChanceStream();
        chance.Reset((uint)number);
        while (true)
            if (Compose(chance) is var text && IsAccepted(text)) return text;
    }

    private string Compose(ChanceStream chance)
    {
        var head = chance.Pick(Heads);
        var lines = new List<string>();
        if (head.StartsWith("auto", StringComparison.Ordinal))
            lines.Add($"when {Phrase(chance, "trigger")}{(chance.Int(0, 4) == 0 ? " once all" : "")}{(chance.Int(0, 2) == 0 ? " | OneSelf" : "")}");
        if (chance.Int(0, 4) == 0) lines.Add("if " + Phrase(chance, "condition"));
        if (!head.StartsWith("cont", StringComparison.Ordinal))
            for (var i = chance.Int(0, 3); i > 0; i--) lines.Add("cost " + (chance.Int(0, 2) == 0 ? Phrase(chance, "cost") : Step(chance)));
        for (var i = 1 + chance.Int(0, 2); i > 0; i--) lines.Add("do " + Step(chance));
        return $"{head}: {string.Join("; ", lines)}";
    }

    private string Step(ChanceStream chance)
    {
        var target = chance.Int(0, 8) == 0 ? "None" : Phrase(chance, "target");
        var filter = chance.Int(0, 4) == 0 ? " | " + Phrase(chance, "filter") : "";
        return $"{target}{filter} -> {Phrase(chance, "execution")}";
    }

    private string Phrase(ChanceStream chance, string family)
    {
        // An ability that wins outright would prove nothing about the other words.
        var kind = chance.Pick<AbilityKind>([.. words.Kinds.Where(kind => kind.Family == family && !kind.Is("nothing") && kind.Name != "SpecialVictory")]);
        var values = kind.Slots.Where(slot => slot.Words is { IsName: false } && (slot.Default == null || chance.Int(0, 2) == 0))
            .Select(slot => (slot.OnlyByName ? slot.Name + "=" : "")
                + chance.Pick<string>([.. slot.Words!.Words.Concat(Numbers).Where(word => slot.Words.Read(word) != null)]));
        return string.Join(' ', values.Prepend(kind.Name));
    }

    private bool IsAccepted(string text)
    {
        var isGood = true;
        var ability = new AbilityReader(words, (_, _) => isGood = false).Read(AbilitySource.OfLine(text));
        return isGood && !AbilityRules.Check(ability, Grants).Any();
    }
}
