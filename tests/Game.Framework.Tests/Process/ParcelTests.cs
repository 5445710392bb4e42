/*
 * Checks that a parcel tests its type exactly, so Derived isn't Base, but opens as any type its
 * contents can be cast to, and otherwise gives null.
 */
namespace Sixfold.Game.Framework.Tests;

public class ParcelTests
{
    private class Base;
    private sealed class Derived : Base;

    [Fact]
    public void Opens_as_what_it_holds()
    {
        var full = new Parcel(new Derived());
        var empty = new Parcel();
        Assert.Equal((true, true, false), (full.CanOpen, full.IsType(typeof(Derived)), full.IsType(typeof(Base))));
        Assert.Same(full.Contents, full.Open<Base>());
        Assert.Null(full.Open<string>());
        Assert.Equal((false, false, null), (empty.CanOpen, empty.IsType(typeof(object)), empty.Open<object>()));
    }
}
