using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public class CheckTests
{
    [Theory]
    [InlineData("button.ui", "button.ui:3: there is no widget kind 'buton'; did you mean 'button'?")]
    public void A_bad_file_is_told_with_its_line(string file, string expected)
    {
        var told = new StringWriter();
        Assert.Equal(1, CheckCommand.Run(new Options([Path.Combine(Home.Root, "tests/bad", file)], told)));
        Assert.EndsWith(expected + "\n1 error\n", told.ToString());
    }
}
