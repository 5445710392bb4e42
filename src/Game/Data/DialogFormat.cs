namespace Client.DataModel;

/// <summary>Size class of a dialog window.</summary>
public enum DialogFormat
{
    DefaultS,
    DefaultM,
    DefaultL,
}
