using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The cat lives in the third drawer. A hand that touches her has something coming; after the third time she disappears for a while.</summary>
public sealed class DrawerCat : Component
{
    private const int Patience = 3, Lines = 6;
    private const float JumpSeconds = 0.22f, SulkSeconds = 2.5f, Depth = 340;

    [Scene] private Transform? _body;
    [Scene] private Label? _talk;

    private int _touches, _line;
    private bool _hides;

    /// <summary>By the next visit she has forgotten everything.</summary>
    protected override void OnDisable() => (_touches, _hides) = (0, false);
    protected override void OnEnable() => Place(0);

    [SceneCall]
    private void OnTouched()
    {
        if (_hides) return;
        _line = (_line + 1 + Chance.Show.Int(0, Lines - 1)) % Lines;
        Say($"HOME_MENULIST_CAT_{_line}");
        if (++_touches < Patience)
        {
            SoundManager.PlayCommon("select");
            return;
        }

        _touches = 0;
        _hides = true;
        SoundManager.Play("home", "drawer");
        Run(CoHide());
    }

    private IEnumerator CoHide()
    {
        Say("HOME_MENULIST_CAT_GONE");
        Tween.Run(this, 0, Depth, JumpSeconds, Ease.InBack, Place);
        yield return SharedCoroutines.WaitForSeconds(SulkSeconds);
        Tween.Run(this, Depth, 0, JumpSeconds, Ease.OutBack, Place);
        Say("HOME_MENULIST_CAT_BACK");
        _hides = false;
    }

    private void Say(string text) => _talk?.Text = GameData.GetLocalizedText(text);
    private void Place(float depth) => _body?.LocalPosition = new(0, -depth, 0);
}
