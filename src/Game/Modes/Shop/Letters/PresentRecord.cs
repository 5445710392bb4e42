using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A letter with its gift: either waiting or already received.</summary>
public sealed class PresentRecord : CircularRecordMenu
{
    /// <summary>Separates the sender's name from the text.</summary>
    private const string Says = ": ";

    public PresentRecord(PresentRow present, ItemKit? kit, Action<long> callback) : this(present, present.LimitDate, isWaiting: true, kit, callback) { }
    public PresentRecord(ReceivedPresentRow present, ItemKit? kit, Action<long> callback)
        : this(present, present.ReceiveDate, isWaiting: false, kit, callback) { }

    private PresentRecord(ReceivedPresentRow present, DateTime date, bool isWaiting, ItemKit? kit, Action<long> callback)
    {
        PrefabKey = isWaiting ? "Letter" : "Envelope";
        (PresentId, Type, ItemId, Count) = (present.PresentId, (gv.ItemType)present.Type, present.ObjectId, present.Count);
        (LimitDate, PresentNode, ItemKit, Callback) = (date, isWaiting, kit, callback);
        ItemName = GameData.GetItemName(Type, ItemId);
        Caption = present.CaptionType == 0
            ? present.Caption ?? ""
            : GameData.GetLocalizedTextWithFormat(present.CaptionLocalizeId, present.CaptionParam01, present.CaptionParam02);
    }

    public long PresentId { get; }
    public gv.ItemType Type { get; }
    public long ItemId { get; }
    public string ItemName { get; }
    public int Count { get; }
    public string Gift => new ModelItem((int)Type, ItemId, Count).NameAndCount;
    public string Caption { get; }
    /// <summary>Until when the letter waits, or when it was received.</summary>
    public DateTime LimitDate { get; }
    public bool PresentNode { get; }
    public ItemKit? ItemKit { get; }
    /// <summary>Receives the gift's number when its picture is tapped.</summary>
    public Action<long> Callback { get; }

    /// <summary>The sender; empty if the letter isn't signed.</summary>
    public string Sender => Caption.IndexOf(Says, StringComparison.Ordinal) is > 0 and var end ? Caption[..end] : "";
    public string Line => Sender == "" ? Caption : Caption[(Sender.Length + Says.Length)..];
}
