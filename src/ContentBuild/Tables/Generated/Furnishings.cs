using Client.DataModel.Tables;
using Sixfold.ContentBuild.Rooms;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// From the blocks of <c>content/room</c> to rows: what each thing is, its texts and its place in the shop; and the rooms that players start with.
/// </summary>
public static class Furnishings
{
    private const long Coin = 102000000, EventCoin = 105000000;
    private const int Most = 20, Selected = 9, Worth = 200;

    public static void Add(Rows rows, IEnumerable<(string Path, string Text)> files)
    {
        // RoomPictures reports the mistakes.
        var furniture = new Furniture(files, []);
        var figures = rows.Of<MyRoomCharacterRecord>().DistinctBy(f => f.Id).ToDictionary(f => f.Id);
        foreach (var piece in furniture.Pieces.Values)
        {
            var place = new Place(piece.File, piece.Line);
            if (piece.IsFigure) Text(rows, place, $"ITEM_NAME_{piece.Id}", piece.Name, $"MYROOM_COMMENT_{piece.Id}", piece.Text);
            else Thing(rows, piece, place);
            if (piece.Price > 0) rows.Add(Offer(piece), place);
            if (piece.IsFigure && !figures.ContainsKey(piece.Id)) rows.Wrong(place, $"{piece.Name} has no row in MyRoomCharacter.csv");
        }

        Select([.. furniture.Pieces.Values.Where(p => p is { IsFigure: false, IsForEventCoins: false, Price: >= Worth })], rows);
        foreach (var room in furniture.Rooms) rows.Add(room.Row, new(room.File, room.Line));
    }

    /// <summary>What is cheaper for a week, one group per week. Neighbours in the shop come in different weeks.</summary>
    private static void Select(Piece[] pieces, Rows rows)
    {
        var groups = pieces.Length / Selected;
        for (var group = 0; group < groups; group++)
        {
            rows.Add(new MyRoomPickUpRecord { Id = group + 1, PickUpGroupId = group + 1, StartDate = Place.Always, EndDate = Place.Forever }, Place.Program);
            for (var i = 0; i < Selected; i++)
            {
                var piece = pieces[group + i * groups];
                rows.Add(new MyRoomPickUpGroupRecord
                {
                    Id = (group + 1) * 100 + i,
                    PickUpGroupId = group + 1,
                    MyRoomShopId = piece.Id,
                    DiscountStockCount = Most,
                    ConsumptionItemId = Coin,
                    ConsumptionItemType = (int)ItemType.Coin,
                    ConsumptionCount = piece.Price * 7 / 100 * 10,
                }, new(piece.File, piece.Line));
            }
        }
    }

    private static void Thing(Rows rows, Piece piece, Place place)
    {
        var (name, text) = ($"FURNITURE_NAME_{piece.Id}", $"FURNITURE_TEXT_{piece.Id}");
        Text(rows, place, name, piece.Name, text, piece.Text);
        rows.Add(new FurnitureRecord
        {
            Id = piece.Id,
            NameId = name,
            DescId = text,
            Rarity = 1,
            MaxPossession = piece.IsPrint ? 1 : Most,
            ObtainItemType = (int)piece.Ground,
            SizeX = piece.Columns,
            SizeY = piece.Rows,
            Category = (int)piece.Category,
        }, place);
    }

    private static MyRoomShopRecord Offer(Piece piece) => new()
    {
        Id = piece.Id,
        Type = (int)(piece.IsFigure ? ItemType.MyRoomCharacter : ItemType.Furniture),
        FurnitureId = piece.Id,
        StockCount = piece.IsPrint || piece.IsFigure ? 1 : Most,
        StartDate = Place.Always,
        EndDate = Place.Forever,
        ConsumptionItemId = piece.IsForEventCoins ? EventCoin : Coin,
        ConsumptionItemType = (int)(piece.IsForEventCoins ? ItemType.EventCoin : ItemType.Coin),
        ConsumptionCount = piece.Price,
    };

    private static void Text(Rows rows, Place place, string name, string called, string text, string said)
    {
        rows.Add(new TextRecord { Id = name, ja = called }, place);
        rows.Add(new TextRecord { Id = text, ja = said }, place);
    }
}
