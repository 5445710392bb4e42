using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Takes gifts. Whatever the result, the box is read again.</summary>
public sealed partial class LayerMenuPresentBox
{
    private void PushStateReceivePresent_(StateStack s, IEnumerable<PresentRecord> letters) =>
        s.Push(StateReceivePresent_(s, [.. letters.Select(letter => letter.PresentId)]));

    private IEnumerator StateReceivePresent_(StateStack s, long[] ids)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestReceivePresentApi(level, ids));
        Tell(s, (ErrorCode)s.Error, ids);
        yield return null;
        PresentRequest = true;
        s.Push(StateGetPresentList_(s));
    }

    private void Tell(StateStack s, ErrorCode error, long[] asked)
    {
        // After a refusal the stored answer is an older one.
        var answer = error == ErrorCode.None ? GameData.Answer<ReceivePresentResponse>() : null;
        var full = HomeBoard.Current.PresentsWithoutRoom;
        if (error == ErrorCode.Over_Limit_Possession || answer is { IsOverCount: true, ReceiveCount: 0 })
        {
            full.UnionWith(asked);
            Refuse(s, "LIMITOVER");
        }
        else if (answer is not { ReceiveCount: > 0 })
        {
            Refuse(s, "TIMELIMITOVER");
        }
        else
        {
            HistoryRequest = true;
            UpdatePresentListFromReceivePresent_(answer.UserPresentList ?? []);
            full.UnionWith(asked);
            full.IntersectWith(PresentRecordList.Select(letter => letter.PresentId));
            var things = ItemDialogRecord.Summed((answer.ReceivePresentList ?? []).Select(present => new ItemDialogRecord(present)));
            var booked = (answer.ItemTradeList ?? []).ToLookup(trade => trade.ObjectId, trade => trade.Count);
            var melted = things.Where(thing => thing.Type == (int)gv.ItemType.Card && thing.Count > booked[thing.ObjectId].Sum()).ToList();
            foreach (var card in melted) card.ModelItem.Count = (int)booked[card.ObjectId].Sum();
            ShowOverCountItemDialog_(s, answer, melted);
            ShowItemDialog_(s, [.. things.Where(thing => thing.Count > 0)], asked);
        }
    }

    private void Refuse(StateStack s, string why) => LayerMenuDialog.Open(
        s, this, DialogTexts.ToRead($"HOME_PRESENTBOX_DIALOG_TITLE_RECEIVE_ERROR_{why}", $"HOME_PRESENTBOX_DIALOG_BODY_RECEIVE_ERROR_{why}"));

    /// <summary>Removes received letters from the list; the others move up.</summary>
    private void UpdatePresentListFromReceivePresent_(IEnumerable<ReceivePresentResponse.UserPresentListParam> waiting)
    {
        var left = waiting.Select(present => present.PresentId).ToHashSet();
        PresentRecordList = [.. PresentRecordList.Where(letter => left.Contains(letter.PresentId))];
        ReceiveScrollView!.Rearrange(PresentRecordList);
        PresentView_(isPresent: true, PresentRecordList.Count);
    }

    private void ShowItemDialog_(StateStack s, List<ItemDialogRecord> things, long[] asked)
    {
        if (things.Count == 0) return;
        // For the letters that are still there, the player had no room.
        PresentRecord[] left = [.. PresentRecordList.Where(letter => asked.Contains(letter.PresentId))];
        var told = left switch
        {
            [] => "HOME_PRESENTBOX_DIALOG_BODY_RECEIVE_SUCCESS",
            [var only] => GameData.GetLocalizedTextWithFormat("HOME_PRESENTBOX_DIALOG_BODY_RECEIVE_ONE_FAIL", only.Gift),
            _ => GameData.GetLocalizedTextWithFormat("HOME_PRESENTBOX_DIALOG_BODY_RECEIVE_SOME_FAIL", left.Length),
        };
        LayerMenuItemDialog.Open(s, this, things, DialogTexts.ToRead("HOME_PRESENTBOX_DIALOG_TITLE_RECEIVE_SUCCESS", told));
    }

    /// <summary>Shows that cards beyond the fourth copy have become scraps.</summary>
    private void ShowOverCountItemDialog_(StateStack s, ReceivePresentResponse answer, IEnumerable<ItemDialogRecord> melted)
    {
        if (answer.MaterialInfo is not { Length: > 0 } materials) return;
        LayerMenuPresentBoxOverCountCardDialog.Open(
            s, this, string.Join(", ", melted.Select(card => card.GetNameText())),
            [.. materials.Select(material => new ItemDialogRecord(material) { ItemKit = Model!.GetItemKit() })]);
    }
}
