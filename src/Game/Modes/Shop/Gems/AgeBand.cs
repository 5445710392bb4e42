namespace Client.Scenes.Menus;

/// <summary>A player's age by the month of birth, and the texts for that age.</summary>
public readonly record struct AgeBand(int Year, int Month)
{
    private const int OldestYear = 1900;
    private static readonly int[] From = [0, 16, 20];

    public bool IsPossible(DateTime now) => Year >= OldestYear && Month is >= 1 and <= 12 && (Year < now.Year || Year == now.Year && Month <= now.Month);

    /// <summary>The age by years and months. Days don't count.</summary>
    public int Age(DateTime now) => now.Year - Year - (now.Month < Month ? 1 : 0);

    /// <summary>The number of the age's band, from 1.</summary>
    public int Band(DateTime now)
    {
        var age = Age(now);
        return From.Count(from => age >= from);
    }

    /// <summary>The texts that say whom a band is for, and what applies there.</summary>
    public object[] Texts(DateTime now)
    {
        var key = $"GEM_SHOP_DIALOG_INFO_AGE_CONF_LIMIT_{Math.Max(Band(now), 1)}";
        return [GameData.GetLocalizedText(key + "_KEY"), GameData.GetLocalizedText(key + "_VALUE")];
    }
}
