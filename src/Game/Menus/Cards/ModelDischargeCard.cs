using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A card from a pack. One too many has become materials.</summary>
public sealed class ModelDischargeCard(long unitId, bool isMaterial)
{
    private MaterializeRecord? _materializeRecord;

    public ModelCard ModelCard { get; } = new(unitId, 0, 1, false, false);
    public bool IsMaterial { get; } = isMaterial;

    public long Id => ModelCard.Id;
    public int Rarity => ModelCard.Rarity;
    public long ClanId => ModelCard.ClanId;
    public bool Sp => ModelCard.IsSp;
    public int Count => ModelCard.Count;

    public MaterializeRecord? MaterializeRecord => _materializeRecord ??= GameData.MaterializeTable?.Records.Find(row => row.Clan == ClanId && row.Rarity == Rarity && row.Sp == Sp);
    public long MaterializeItemId => MaterializeRecord?.ItemId1 ?? 0;
    public int MaterializeItemCount => MaterializeRecord?.Count1 ?? 0;
    /// <summary>For all copies.</summary>
    public int MaterializeItemTotalCount => MaterializeItemCount * Count;

    /// <summary>
    /// A draw as it is seen: the last card first, since the better one of a pack lies where a stroke ends. Copies of a card take their marks in
    /// that order too: the first one seen is the new one, and one too many comes last.
    /// </summary>
    public static List<ModelDischargeCard> Shown(long[] ids, bool[] isMaterial, bool[] isNew)
    {
        var drawn = ids.Index().GroupBy(card => card.Item, card => card.Index).ToDictionary(copies => copies.Key, copies => new Queue<int>(copies));
        return [.. ids.Reverse().Select(id =>
        {
            var mark = drawn[id].Dequeue();
            var card = new ModelDischargeCard(id, isMaterial[mark]);
            card.ModelCard.SetIsNew(isNew[mark]);
            return card;
        })];
    }

    public void SetCount(int count) => ModelCard.SetCount(count);
    public void AddCount() => ModelCard.Increment();
}
