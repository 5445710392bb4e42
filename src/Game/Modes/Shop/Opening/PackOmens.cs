namespace Client.Scenes.Menus;

/// <summary>What the light of an opening pack promises.</summary>
public enum CircleType { None = -1, Normal, OnThunder, ToGolden }

/// <summary>How often an opening announces what is in it.</summary>
public readonly record struct OmenChances(float GoldForRRR, float ThunderForRRR, float ThunderForRR, float StarForRRR);

/// <summary>Decides for all packs of an opening at once which light shines, and on which places stars fall.</summary>
public static class PackOmens
{
    public static (CircleType Circle, bool[] Stars) Read(IReadOnlyList<int> rarities, OmenChances chances, Func<float> draw)
    {
        var stars = new bool[rarities.Count];
        if (!rarities.Contains((int)UnitRarity.RRR))
            return (rarities.Contains((int)UnitRarity.RR) && draw() <= chances.ThunderForRR ? CircleType.OnThunder : CircleType.Normal, stars);

        var golden = draw() <= chances.GoldForRRR;
        var circle = golden ? CircleType.ToGolden : draw() <= chances.GoldForRRR + chances.ThunderForRRR ? CircleType.OnThunder : CircleType.Normal;
        // The golden light has already announced the first one.
        var told = golden;
        for (var i = 0; i < stars.Length; i++)
        {
            if (rarities[i] != (int)UnitRarity.RRR) continue;
            stars[i] = !told && draw() <= chances.StarForRRR;
            told = false;
        }

        return (circle, stars);
    }
}
