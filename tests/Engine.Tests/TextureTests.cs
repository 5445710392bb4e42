/*
 * Checks when a texture's pixels are unpacked and uploaded. The unpacking callback counts its
 * runs, and Recorder devices count the uploads.
 */
namespace Sixfold.Engine.Tests;

public class TextureTests
{
    private int _unpacked;

    private Texture Packed() => new(1, 1, (to, _) =>
    {
        _unpacked++;
        // On a little-endian machine this number lies in memory as the bytes 1, 2, 3, 4.
        to[0] = 0x04030201;
    });

    [Fact]
    public void Without_a_window_textures_unpack_only_on_demand()
    {
        _ = new Stage();
        var texture = Packed();
        texture.Send(new Recorder());
        Assert.Equal(0, _unpacked);
        Assert.Equal([1, 2, 3, 4], texture.Pixels);
    }

    [Fact]
    public void A_picture_is_sent_to_each_device_and_not_kept()
    {
        _ = new Stage(new() { Graphics = new Recorder { Blind = false } });
        var texture = Packed();
        foreach (var device in new[] { new Recorder(), new Recorder() })
        {
            texture.Send(device);
            texture.Send(device);
            Assert.Equal((1, false), (device.Uploads, texture.Unpacked));
        }

        Assert.Equal([1, 2, 3, 4], texture.Pixels);
        // Two devices and the reading of Pixels together may unpack only twice.
        Assert.Equal(2, _unpacked);
    }

    [Fact]
    public void A_changed_picture_stays_as_it_was_changed()
    {
        var texture = Packed();
        texture.Send(new Recorder());
        // After this the array alone holds the 9; unpacking again for the second device would
        // bring back the 1.
        texture.Pixels[0] = 9;
        texture.Changed();
        texture.Send(new Recorder());
        Assert.Equal([9, 2, 3, 4], texture.Pixels);
    }
}
