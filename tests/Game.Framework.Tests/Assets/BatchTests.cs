/*
 * Checks the installer that fetches queued files several at a time. Add fills its queue, Start
 * lets it take files from there, and each Update first runs a frame, so that downloads progress,
 * and then lets the installer look at them. Stop puts unfinished work back into the queue, from
 * where a new Start takes it up.
 */
using Plinth.AssetBundles;
using static BatchWebInstaller.Status;

namespace Sixfold.Game.Framework.Tests.Assets;

public class BatchTests
{
    private readonly Downloads _downloads = new();
    private readonly BatchWebInstaller _batch = new(3);
    private readonly List<string> _arrived = [];

    public BatchTests()
    {
        AssetBundleManager.SetSourceAssetBundleUri("http://server/");
        _batch.onComplete = info => _arrived.Add(info!.Name);
    }

    private void Add(params string[] names)
    {
        foreach (var name in names)
        {
            if (name != "missing") _downloads.File(name, [1, 2, 3]);
            // A missing file has no catalogue entry and the server doesn't know it, so an entry is
            // made up here to provoke the failure.
            _batch.installQueue.Add(new(_downloads.Catalog[name] ?? new(name, name, 3, 0, 0)));
        }
    }

    private BatchWebInstaller.Status Update(int times = 1)
    {
        for (; times > 0; times--)
        {
            _downloads.Stage.Frames();
            _batch.Update();
        }

        return _batch.status;
    }

    [Fact]
    public void Several_files_come_at_once()
    {
        Add("a", "b", "c", "d", "e");
        Assert.Equal(Stop, Update());
        _batch.Start();
        // Three of the five are under way, as many as the installer was created for.
        Assert.Equal((Busy, 2), (Update(), _batch.installQueue.Count));
        Assert.Equal((Complete, 5), (Update(4), _arrived.Count));
        _batch.Stop();
        Assert.Equal(Stop, _batch.status);
    }

    [Fact]
    public void After_a_failure_the_others_finish_but_none_starts()
    {
        Add("a", "missing", "b", "c");
        _batch.Start();
        Update();
        Assert.Equal((ErrorStopped, 1), (Update(2), _batch.installQueue.Count));
        // Only the failed download still holds its batch; a and b have let go of theirs.
        Assert.Equal(404, _batch.installContexts.Single(c => c.batch != null).installer.HttpCode);
        _batch.Stop();
        // The failed file returns to the front, so it must be taken out before a restart can
        // complete.
        Assert.Equal(["missing", "c"], _batch.installQueue.Select(b => b.info!.Name));
        Assert.Equal(Stop, Update());
        _batch.installQueue.RemoveAt(0);
        _batch.Start();
        Assert.Equal((Complete, "a b c"), (Update(4), string.Join(' ', _arrived.Order())));
    }

    [Fact]
    public void What_was_under_way_comes_first_after_a_stop()
    {
        Add("a", "b", "c", "d");
        _batch.Start();
        Update();
        _batch.Stop();
        // a, b and c are put back at the front one after another, which reverses them; d never
        // left the queue.
        Assert.Equal((StopProcessing, "c b a d"), (_batch.status, string.Join(' ', _batch.installQueue.Select(b => b.info!.Name))));
        Assert.Equal(Stop, Update(2));
        _batch.Start();
        Update();
        _batch.Dispose();
        _batch.Dispose();
        Assert.Equal(Stop, _batch.status);
    }
}
