using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class CraftTests
{
    /// <summary>"1x3" is three of material 1.</summary>
    [Theory]
    [InlineData("1x3 2x1|1x2 3x5", "1x5 2x1 3x5")]
    [InlineData("2x1||2x1", "2x2")]
    [InlineData("", "")]
    public void Costs_add_up(string costs, string total)
    {
        CraftData[] cards = [.. costs.Split('|').Select((cost, i) => new CraftData(i + 1, [.. from word in cost.Split(' ', StringSplitOptions.RemoveEmptyEntries) let n = word.Split('x') select new RequiredMaterial(long.Parse(n[0]), null, int.Parse(n[1]))]))];
        Assert.Equal(total, Told(new CraftData(cards)));
        Assert.Equal(total, Told(new CraftData(cards)));
        Assert.Equal(costs, string.Join('|', cards.Select(Told)));
    }

    /// <summary>After each ability group comes the number of owned copies.</summary>
    [Theory]
    [InlineData("0a 1a*4 1b*4", "0a*1 1a*2 1b*4", 7, 9)]
    [InlineData("0a 1a*2 1b", "1a*4 1b*4", 3, 4)]
    [InlineData("0a 1a+*2", "0a*1 1a*1", 2, 3)]            // any print counts
    [InlineData("1a*2", "1a*4", 0, 1)]                     // without a lead
    public void How_much_of_a_recipe_is_owned(string cards, string owned, int have, int all)
    {
        Open();
        var deck = Deck(cards);
        var recipe = new ModelRecipe(new Client.DataModel.Tables.RecipeDataRecord(), new Dictionary<long, int>());
        recipe.SetDeck("", 11, deck.FsCardId, deck.CardId, deck.Trigger, 0, 0, 0);
        recipe.SetPossessionRate(Read(owned).ToDictionary(card => Id(card.Card) / 1000, card => card.Count));
        Assert.Equal((float)have / all, recipe.PossessionRate);
    }

    private static string Told(CraftData cost) => string.Join(' ', cost.RequiredMaterials.Select(material => $"{material.ItemId}x{material.RequiredCount}"));
}
