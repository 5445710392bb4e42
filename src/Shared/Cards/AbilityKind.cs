namespace Sixfold.Shared;

/// <summary>A value of a kind. Without a default the card must give it.</summary>
public sealed record ValueSlot(string Name, ValueWords? Words, bool OnlyByName, int? Default)
{
    public override string ToString() => Words!.IsFlag ? $"[{Name}]" : $"{Name} ({Words.Choices})";
}

/// <summary>One thing that an ability can say: a line of content/kinds.csv.</summary>
public sealed record AbilityKind(string Family, string Name, int Number, ValueSlot[] Slots, int Cards, string[] Marks, string Text)
{
    private const string Outside = "outside";

    /// <summary>What is surprising about the kind.</summary>
    public string Note { get; init; } = "";

    /// <summary>Which cards the computer prefers for it: among its own, and among the enemy's.</summary>
    public string[] Picks { get; init; } = [];

    /// <summary>
    /// Where its cards are: the first card of an event by the time it is judged, those that a target finds, those
    /// that an execution can affect; "-hand" = anywhere else.
    /// </summary>
    public string[] Places { get; init; } = [];

    public bool Is(string mark) => Marks.Contains(mark);

    /// <summary>Whether an execution affects cards from this place. New cards come from outside the fight, and few executions can handle them.</summary>
    public bool Reaches(string place) => Places.Contains(place)
        || place != Outside && !Places.Contains("-" + place) && Places.All(word => word == Outside || word[0] == '-');

    /// <summary>Values in the order of the slots. A word fills the next free slot that knows it, <c>turn=own</c> the one that it names.</summary>
    public int[] Read(IReadOnlyList<string> words, int length)
    {
        var given = new int?[Slots.Length];
        var last = -1;
        foreach (var word in words)
        {
            (last, var value) = Place(word, given, last + 1);
            given[last] = value;
        }

        for (var i = 0; i < Slots.Length; i++)
            if ((given[i] ?? Slots[i].Default) == null) throw new SourceFault($"{Name} needs {Slots[i]}");
        return [.. Slots.Select((slot, i) => given[i] ?? slot.Default!.Value).Concat(new int[length]).Take(length)];
    }

    private (int Slot, int Value) Place(string word, int?[] given, int next)
    {
        var cut = word.IndexOf('=');
        if (cut > 0 && char.IsLetter(word[0]))
        {
            var named = Array.FindIndex(Slots, s => s.Name == word[..cut] && s.Words != null);
            if (named < 0) throw new SourceFault($"{Name} has no value '{word[..cut]}'; {Takes()}", word[..cut], Slots.Select(s => s.Name));
            return (named, Slots[named].Words!.Read(word[(cut + 1)..])
                ?? throw new SourceFault($"'{word[(cut + 1)..]}' is no {Slots[named]}", word[(cut + 1)..], Slots[named].Words!.Words));
        }

        foreach (var i in Enumerable.Range(0, Slots.Length).Select(i => (next + i) % Slots.Length))
            if (given[i] == null && !Slots[i].OnlyByName && Slots[i].Words?.Read(word) is { } value) return (i, value);
        if (Slots.FirstOrDefault(s => s.Words?.IsName == true) is { } names) throw CardNames.Missing(names.Name, word, names.Words!.Words);
        throw new SourceFault($"{Name} doesn't take '{word}'; {Takes()}", word, Slots.Where(s => s.Words != null).SelectMany(s => s.Words!.Words));
    }

    private string Takes()
    {
        var takes = Slots.Where(s => s.Words != null).DistinctBy(s => s.Name).ToArray();
        return takes.Length == 0
            ? "it takes no values"
            : "it takes " + string.Join(", ", takes.Select(s => s.OnlyByName ? $"{s.Name}=({s.Words!.Choices})" : s.ToString()));
    }
}
