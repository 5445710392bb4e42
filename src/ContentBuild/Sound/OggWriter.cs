using OggVorbisEncoder;

namespace Sixfold.ContentBuild;

/// <summary>Packs a sound as Ogg Vorbis. The same sound gives the same bytes.</summary>
public static class OggWriter
{
    private const int Block = 1024;

    /// <summary>
    /// From 0 to 1. All sounds have the same quality: the encoder's tables are shared, and two qualities at once would damage both.
    /// Between 0.2 and 0.4, sounds with a single channel can't be read back.
    /// </summary>
    private const float Quality = 0.1f;

    /// <summary>Decoders drop the first block. It has to be filled with something, otherwise every sound would lose its attack.</summary>
    private const int Before = Block;

    /// <summary>Frames added after the last: the packed form ends a little early, and a loop has to run on into its beginning.</summary>
    private const int After = 2 * Block;

    public static byte[] Write(Pcm sound, bool loop = false)
    {
        var length = (Before + sound.Frames + After + Block - 1) / Block * Block;
        var channels = sound.Channels.Select(c => Longer(c, length, loop)).ToArray();
        var info = VorbisInfo.InitVariableBitRate(channels.Length, sound.Rate, Quality);
        var pages = new OggStream(1);
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        var output = new MemoryStream();
        Flush(pages, output, true);
        var state = ProcessingState.Create(info);
        for (var at = 0; at <= length; at += Block)
        {
            if (at < length) state.WriteData(channels, Block, at);
            else state.WriteEndOfStream();
            while (!pages.Finished && state.PacketOut(out var packet))
            {
                pages.PacketIn(packet);
                Flush(pages, output, false);
            }
        }

        Flush(pages, output, true);
        return output.ToArray();
    }

    private static float[] Longer(float[] samples, int length, bool loop)
    {
        var longer = new float[length];
        for (var i = 0; i < length; i++)
        {
            var at = i - Before;
            if (loop && samples.Length > 0) longer[i] = samples[(at % samples.Length + samples.Length) % samples.Length];
            else if (at >= 0 && at < samples.Length) longer[i] = samples[at];
        }

        return longer;
    }

    private static void Flush(OggStream pages, Stream output, bool force)
    {
        while (pages.PageOut(out var page, force))
        {
            output.Write(page.Header);
            output.Write(page.Body);
        }
    }
}
