namespace Client.Scenes.Menus;

public enum LayerHomeInformationWebViewButtonId { None, OK, Close }

/// <summary>A notice with its page.</summary>
public sealed class LayerHomeInformationWebViewDialog : LayerMenuPageDialog<LayerHomeInformationWebViewButtonId>
{
    [Scene] private InformationTag? _tag;
    [Scene] private Label? _date;

    /// <param name="argv">Answer, camera, notice.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var notice = (InformationRecord)argv![2]!;
        TitleLabel?.Text = notice.TitleText;
        _date?.Text = notice.DateOfIssueText;
        _tag?.Show(notice);
        Open(page => WebViewHelper.CoLoadAddress(page, notice.WebURL));
    }
}
