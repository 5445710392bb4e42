namespace Client.Scenes.Fight;

/// <summary>One line. Banners have no picture, attacks have two.</summary>
public sealed class LogEntity : RowEntity<LogEntity, LogRow>
{
    private const float IndentW = 40, FadeSeconds = 0.2f;
    /// <summary>The space beside a name: before it for the picture, after it for the edge, or for the power and picture of the other side.</summary>
    private const float Before = 150, Edge = 14, Opponent = 205;
    private static readonly ZoneId[] Signed = [ZoneId.Library, ZoneId.Hand, ZoneId.Soul, ZoneId.Damage, ZoneId.Drop, ZoneId.Bind];

    [Scene] public Group? Group;
    [Scene] public Transform? Line, Banner, Versus;
    [Scene] public Graphic? Side;
    /// <summary>P1, P2.</summary>
    [Scene] public Color[] SideColors = [];
    [Scene] public Label? BannerText, UnitName, Text;
    [Scene] public RawImage[] Illust = [];
    /// <summary>Takes the place of a card that the opponent hides.</summary>
    [Scene] public SceneObject? Unknown;
    [Scene] public Label[] Powers = [];
    /// <summary>Where each of the cards was.</summary>
    [Scene] public SceneObject[] Zones = [];
    [Scene] public Image[] ZoneIcons = [];
    /// <summary>Deck, hand, soul, damage, drop, bind.</summary>
    [Scene] public Sprite[] ZoneIconSprites = [];
    /// <summary>Six of the first player, six of the second, by their ids.</summary>
    [Scene] public Sprite[] RearIconSprites = [];

    /// <summary>Which of the line's two cards was tapped.</summary>
    public int Tapped { get; private set; }

    protected override void Show(LogRow record)
    {
        var (log, isBanner) = (record.Log, record.Log.Type == LogType.Banner);
        GameHelper.SetActive(Banner, isBanner);
        GameHelper.SetActive(Line, !isBanner);
        GameHelper.SetActive(Versus, log.Type is LogType.Attack or LogType.TwoUnits);
        if (Side != null) Side.Color = SideColors.SafeGetElementAt(log.Index);
        var text = GameData.GetLocalizedText(log.Text);
        if (BannerText != null) BannerText.Text = text;
        if (Text != null) Text.Text = text;
        // Cards that the opponent hides have no name here.
        if (UnitName != null) UnitName.Text = log.Units.FirstOrDefault(UnitContext.IsValid)?.Name ?? (log.Index == 0 ? record.Model.Context.P1DisplayName : record.Model.Context.P2DisplayName);
        if (Line != null)
        {
            Line.AnchoredPosition = new(IndentW * log.Indent, 0, 0);
            Line.Resize(Transform.Size.X - IndentW * log.Indent, Line.Size.Y);
            UnitName?.Transform.Resize(Line.Size.X - Before - (Versus?.Object.Active == true ? Opponent : Edge), UnitName.Transform.Size.Y);
        }

        foreach (var (i, image) in Illust.Index()) SetUnit(record.Model, log.Units.SafeGetElementAt(i), image, i);
        GameHelper.SetActive(Unknown, !Illust[0].Object.Active);
        foreach (var (i, label) in Powers.Index())
        {
            label.Text = i < log.Powers.Length ? $"{log.Powers[i]}" : "";
            label.Color = SideColors.SafeGetElementAt(i == 0 ? log.Index : 1 - log.Index);
        }

        if (Group != null) Group.Alpha = 0;
    }

    protected override void OnFrame()
    {
        if (Group != null && Group.Alpha < 1) Group.Alpha = Math.Min(1, Group.Alpha + Clock.Delta / FadeSeconds);
    }

    private void SetUnit(ModelFight model, UnitContext? unit, RawImage image, int index)
    {
        image.Texture = model.GetCropTextureWithUnit(unit);
        GameHelper.SetActive(image, UnitContext.IsValid(unit) && image.Texture != null);
        var sign = !UnitContext.IsValid(unit) ? null : unit.OnCircle
            ? RearIconSprites.SafeGetElementAt((int)unit.CircleId - 1 + FightDefines.CirclesOfSide * (unit.Player?.Index ?? 0))
            : ZoneIconSprites.SafeGetElementAt(Array.IndexOf(Signed, unit.ZoneId));
        GameHelper.SetActive(Zones[index], sign != null);
        ZoneIcons[index].Sprite = sign;
    }

    [SceneCall]
    private void OnSelected(int card)
    {
        Tapped = card;
        Select();
    }
}
