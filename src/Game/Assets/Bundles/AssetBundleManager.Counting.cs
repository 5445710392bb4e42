namespace Plinth.AssetBundles;

/// <summary>Who holds a bundle, and when it is unloaded. A bundle holds all that it depends on, once for each of its own references.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// How long a bundle stays open after its last holder. Where pictures are drawn, the next screen wants
    /// mostly the same ones, and would read, unpack and upload them again.
    /// </summary>
    public static double KeepSeconds { get; set; }

    /// <summary>Runs first in each frame: loads go on, operations end, and what nobody holds any more is unloaded.</summary>
    public static void Tick()
    {
        LoadingHandles.RemoveAll(static handle =>
        {
            handle.Tick();
            if (handle.HasError) ErrorHandles.Add(handle);
            return !handle.IsLoading;
        });
        // An operation that was given up may still be running: its bundle must stay open.
        var rejected = Operations.Exists(static op => op.Rejected);
        // By index: a callback may ask for more.
        for (var i = 0; i < Operations.Count;)
        {
            var op = Operations[i];
            if (op.Tick() == LoadOperationResult.Continue)
            {
                i++;
                continue;
            }

            Operations.Remove(op);
            if (op.Rejected) op.Release();
        }

        if (!rejected) RemovedHandles.RemoveAll(Unload);
    }

    private static AssetBundleHandle RequestHandleInternal(string name, LoadFrom loadFrom)
    {
        var handle = GetHandleWithName(name);
        if (handle == null)
        {
            handle = Handles[name] = new(name, RemapVariantName(name), loadFrom);
            LoadingHandles.Add(handle);
        }
        else
        {
            // A bundle that waits to be unloaded is revived.
            handle.ReferencedCount++;
        }

        BindDependencies(handle);
        return handle;
    }

    private static void BindDependencies(AssetBundleHandle handle)
    {
        if (handle.ReferencedCount == 1)
        {
            handle.Dependencies.Clear();
            foreach (var name in GetAssetBundleDependencies(handle.NameWithVariant, true))
                handle.Dependencies.Add(RequestHandleInternal(name, LoadFrom.Documents));
            return;
        }

        foreach (var dependency in handle.Dependencies)
        {
            dependency.ReferencedCount++;
            BindDependencies(dependency);
        }
    }

    private static void ReleaseHandleInternal(AssetBundleHandle handle)
    {
        if (!handle.IsValid) return;
        foreach (var dependency in handle.Dependencies) ReleaseHandleInternal(dependency);
        handle.LeftAt = Clock.SinceStart;
        // After a reset another handle may have the name; and a revived one is in the list already.
        if (--handle.ReferencedCount == 0 && GetHandleWithName(handle.AssetBundleName) == handle && !RemovedHandles.Contains(handle))
            RemovedHandles.Add(handle);
    }

    /// <summary>True when the handle is dealt with: unloaded, or held again. What was taken from the bundle lives on.</summary>
    private static bool Unload(AssetBundleHandle handle)
    {
        if (handle.IsValid) return true;
        if (handle.IsLoading || (handle.Loaded && Clock.SinceStart - handle.LeftAt < KeepSeconds)) return false;
        Handles.Remove(handle.AssetBundleName);
        ErrorHandles.Remove(handle);
        handle.Reset(false);
        return true;
    }

    private static void ReleaseAll(bool destroy)
    {
        // Operations that are still waited for report that they failed.
        foreach (var op in Operations) op.Release();
        foreach (var handle in LoadingHandles) handle.Reset(true);
        foreach (var bundle in Bundle.Opened.ToArray()) bundle.Close(destroy);
        foreach (var list in new[] { LoadingHandles, ErrorHandles, RemovedHandles }) list.Clear();
        Handles.Clear();
        Operations.Clear();
    }
}
