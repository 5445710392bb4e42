namespace Sixfold.Game;

/// <summary>
/// Shows a screen or scene by itself, with made-up arguments. It marks a static method beside the screen:
/// <code>
/// // opens the screen; a third parameter, ModelHome m, names its scene
/// [MadeUp("Menus_RecoverStamina")] static void Refill(StateStack s, IOpener from) => …
/// // for the scene Home
/// [MadeUp("Home at cards")] static Parcel Cards() => new(new CardTopParcel());
/// </code>
/// <c>./dev shot NAME FILE --account middle</c> draws it, scripts say <c>screen NAME</c> and <c>go Home "at cards"</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class MadeUpAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
