using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A deck that is offered for copying: posted by a player, or recommended.</summary>
public sealed class ModelRecipe
{
    /// <param name="recipe">A player's recipe.</param>
    /// <param name="possession">Owned copies by the cards' ability group.</param>
    public ModelRecipe(gv.Recipe recipe, IReadOnlyDictionary<long, int> possession)
    {
        (RecipeId, UserName, Comment) = (recipe.RecipeId, recipe.UserName, recipe.Comment);
        SetDeck(recipe.DeckName, recipe.ClanId, recipe.FsCardId, [.. recipe.CardId], [.. recipe.Trigger], 0, 0, 0);
        (PlayingTag, BuildTag, ConceptTag) = (recipe.PlayingTag, recipe.BuildTag, recipe.ConceptTag);
        SetTitleTag(recipe.TitleTag);
        (GoodCount, IsGood, CreationDate) = (recipe.GoodCount, recipe.IsGood, recipe.CreationDate);
        SetPossessionRate(possession);
    }

    /// <param name="recipe">A recommended recipe.</param>
    /// <param name="possession">Owned copies by the cards' ability group.</param>
    public ModelRecipe(RecipeDataRecord recipe, IReadOnlyDictionary<long, int> possession)
    {
        (RecipeId, UserName, Comment) = (recipe.Id, null, GameData.GetLocalizedText(recipe.CommentId));
        (PlayingTag, BuildTag, ConceptTag) = (recipe.PlayngTag, recipe.Difficulty, recipe.ConceptTag);
        SetTitleTag(recipe.TitleTag);
        CreationDate = Periods.Date(recipe.StartDate) ?? default;

        // The first row is the lead unit: it has no trigger.
        var rows = GameData.RecipeGroupDataTable?.Records.Where(row => row.GroupId == recipe.GroupId).ToList() ?? [];
        var lead = rows.Find(row => GameData.UnitTable?[row.UnitId] is { Grade: 0 });
        long[] cards = [.. rows.Where(row => row != lead).Select(row => row.UnitId)];
        long[] triggers = [.. rows.Skip(1).Select(row => (long)row.TriggerId)];
        var name = GameData.GetLocalizedText(recipe.NameId);
        SetDeck(name, recipe.Clan, lead?.UnitId ?? 0, cards, triggers, recipe.PlayMatId, recipe.SleeveId, recipe.ClanCharId);
        SetPossessionRate(possession);
    }

    public long RecipeId { get; private set; }
    /// <summary>Null for a recommended one.</summary>
    public string? UserName { get; private set; }
    public int PlayingTag { get; private set; }
    public int BuildTag { get; private set; }
    public int ConceptTag { get; private set; }
    public int TitleTag { get; private set; }
    public string Title { get; private set; } = "";
    public string Comment { get; private set; }
    public int GoodCount { get; private set; }
    /// <summary>The player has voted for it.</summary>
    public bool IsGood { get; private set; }
    /// <summary>The player has pinned it up themselves.</summary>
    public bool IsOwn => gv.Instance?.MyRecipeList?.Exists(own => own.RecipeId == RecipeId) == true;
    public DateTime CreationDate { get; private set; }
    public ModelDeck? Deck { get; private set; }
    public int CardCount { get; private set; }
    /// <summary>How many of its cards the player owns.</summary>
    public int OwnedCount { get; private set; }
    /// <summary>From 0 to 1.</summary>
    public float PossessionRate => CardCount == 0 ? 0 : (float)OwnedCount / CardCount;

    public long DeckId => Deck?.DeckId ?? 0;
    public string DeckName => Deck?.DeckName ?? "";
    public long ClanId => Deck?.ClanId ?? GameData.ClanDataTable?.Records.FirstOrDefault()?.Id ?? 0;
    public long PlaymatId => Deck?.FightBgId ?? SupplyHelper.GetDefaultFightBgId();
    public long SleeveId => Deck?.SleeveId ?? SupplyHelper.GetDefaultSleeveId();
    /// <summary>The fighter's skin.</summary>
    public long ClanCharId => Deck?.SkinId ?? SupplyHelper.GetDefaultSkinId(ClanId);
    public long FsCardId => Deck?.FsCardId ?? 0;
    public long[]? CardId => Deck?.CardId;
    public long[]? Trigger => Deck?.Trigger;

    public void SetRecipeId(long id) => RecipeId = id;
    public void SetUserName(string? name) => UserName = name;
    public void SetPlayingTag(int tag) => PlayingTag = tag;
    public void SetBuildTag(int tag) => BuildTag = tag;
    public void SetConceptTag(int tag) => ConceptTag = tag;
    public void SetComment(string comment) => Comment = comment;
    public void SetGoodCount(int count) => GoodCount = count;
    public void SetIsGood(bool isGood) => IsGood = isGood;
    public void SetCreationDate(DateTime date) => CreationDate = date;
    public void SetTitleTag(int tag) => (TitleTag, Title) = (tag, tag > 0 ? GameData.GetLocalizedText(GameData.TitleTagTable?[tag]?.Name) : "");

    public void SetDeck(string deckName, long clanId, long fsCardId, long[] cardId, long[] trigger, long playmatId, long sleeveId, long skinId) =>
        Deck = new(0, deckName, playmatId, sleeveId, skinId, clanId, fsCardId, cardId, trigger);

    /// <summary>Prints with the same abilities count as the same card.</summary>
    /// <param name="possession">Owned copies by the cards' ability group.</param>
    public void SetPossessionRate(IReadOnlyDictionary<long, int> possession)
    {
        (OwnedCount, CardCount) = (0, 0);
        if (Deck?.FsCard?.Record == null) return;
        (OwnedCount, CardCount) = (possession.GetValueOrDefault(Deck.FsCard.AbilityGroupId) > 0 ? 1 : 0, 1);
        foreach (var print in Deck.Cards.Where(card => !card.IsFs).GroupBy(card => card.Id))
        {
            var copies = print.Sum(card => card.Count);
            CardCount += copies;
            OwnedCount += Math.Min(copies, possession.GetValueOrDefault(print.First().AbilityGroupId));
        }
    }

    public void Reset() => Deck?.Reset();
}
