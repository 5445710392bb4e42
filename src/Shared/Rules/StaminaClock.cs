namespace Sixfold.Shared;

/// <summary>Stamina comes back by itself, a point at a time, up to the most that a grade allows. Client and server count in the same way.</summary>
public static class StaminaClock
{
    public const int MinutesPerPoint = 5;

    /// <summary>Stamina now, and the moment from which the next point is counted: it moves by whole points, so no minute is lost.</summary>
    public static (int Stamina, DateTime Since) At(int stamina, int most, DateTime since, DateTime now)
    {
        // The clock was ahead: otherwise nothing would come back until it got there again.
        if (now < since) return (stamina, now);
        var points = Math.Min((long)Math.Floor((now - since).TotalMinutes) / MinutesPerPoint, most - stamina);
        return points < 1 ? (stamina, since) : ((int)(stamina + points), since.AddMinutes(points * MinutesPerPoint));
    }
}
