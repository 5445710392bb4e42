namespace Client.DataModel;

/// <summary>Size and position of a dialog's window.</summary>
public readonly struct DialogWindowContext(float sizeW, float sizeH, float posX, float posY)
{
    public readonly Vector2 Size = new(sizeW, sizeH);
    public readonly Vector2 Position = new(posX, posY);
}

/// <summary>Fixed values that several screens share.</summary>
public static class Defines
{
    public static readonly Color UIMainColor1 = UIHelper.BlendColor(56, 43, 183);
    public static readonly Color UIMainColor2 = Color.White;
    public static readonly Color UISubColor = UIHelper.BlendColor(239, 48, 129);
    public static readonly Color LabelColor1 = UIHelper.BlendColor(62, 62, 62);

    /// <summary>The server's day begins at this hour.</summary>
    public const int DateChangeHour = Periods.FirstHour;

    public static readonly IReadOnlyDictionary<DialogFormat, DialogWindowContext> DialogWindowContextEachFormat =
        new Dictionary<DialogFormat, DialogWindowContext>
        {
            [DialogFormat.DefaultS] = new(604, 400, 0, 26),
            [DialogFormat.DefaultM] = new(604, 700, 0, 66),
            [DialogFormat.DefaultL] = new(604, 996, 0, 40),
        };

    public const string MailAddress = "support@sixfold.example";

    /// <summary>Points that fill the rank gauge.</summary>
    public const float RankUpNeedPoint = 100;
    public const long PromotionPackItemId = 500200201;
    public const long PromotionPackSpItemId = 500200202;

    public const float TransitionDuration = 0;
    public const float FadeDuration = 0.05f;
}
