namespace Nexa;

public class PresentRow : ReceivedPresentRow
{
    public DateTime LimitDate { get => Get<DateTime>(); init => Put(value); }
}
