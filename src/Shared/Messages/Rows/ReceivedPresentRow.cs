namespace Nexa;

public class ReceivedPresentRow : Row
{
    public long PresentId { get => Get<long>(); init => Put(value); }
    public int Type { get => Get<int>(); init => Put(value); }
    public long ObjectId { get => Get<long>(); init => Put(value); }
    public int Count { get => Get<int>(); init => Put(value); }
    public string Caption { get => Get<string>(); init => Put(value); }
    public DateTime ReceiveDate { get => Get<DateTime>(); init => Put(value); }
    public int PresentType { get => Get<int>(); init => Put(value); }
    /// <summary>0: the caption as it is; otherwise a text of the game with two values.</summary>
    public int CaptionType { get => Get<int>(); init => Put(value); }
    public string CaptionLocalizeId { get => Get<string>(); init => Put(value); }
    public long CaptionParam01 { get => Get<long>(); init => Put(value); }
    public long CaptionParam02 { get => Get<long>(); init => Put(value); }
}
