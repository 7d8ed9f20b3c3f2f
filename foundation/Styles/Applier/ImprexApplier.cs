using Talmet.Quorin.Components.UI;

namespace Talmet.Quorin.Components.Imprex;

/// <summary>
/// Dresses its object after stored templates: the styles on each source object are copied onto the child of the same
/// name, and missing children are created. Another pattern dresses it anew, and what only the former one had goes.
/// </summary>
public sealed class ImprexApplier : UIComponentBase
{
    private static readonly Logger Logger = new(nameof(ImprexApplier));

    [Stored]
    private List<Component>? _addedComponents;

    [Stored]
    private List<SceneObject>? _addedSceneObjects;

    [Stored]
    private List<AddedImprexSources>? _addedSubImprexs;

    [Stored]
    private List<ImprexContent>? _contents;

    /// <summary>The templates, applied in this order. Setting them applies nothing.</summary>
    [Stored]
    public List<SceneObject>? ImprexSources { get; set; }

    [Stored]
    public ImprexPattern CurrentImprexPattern { get; private set; }

    /// <summary>The slots that the last pass found, one of each kind.</summary>
    public List<ImprexContent> Contents => _contents ??= [];

    internal List<Component> AddedComponents => _addedComponents ??= [];

    internal List<SceneObject> AddedSceneObjects => _addedSceneObjects ??= [];

    internal List<AddedImprexSources> AddedSubImprexSourcesCollection => _addedSubImprexs ??= [];

    /// <summary>Dresses the object again. Without sources nothing happens.</summary>
    public void Apply()
    {
        if (ImprexSources is not { Count: > 0 } roots)
        {
            return;
        }

        ForgetTheGone();
        var pass = new StylePass(this);
        foreach (var root in roots.ToArray())
        {
            foreach (var source in ImprexHelper.ExpandRootSubImprexs(root, CurrentImprexPattern))
            {
                pass.Stamp(source);
            }
        }

        pass.Finish();
    }

    public void SwitchPattern(ImprexPattern pattern)
    {
        if (pattern != CurrentImprexPattern)
        {
            CurrentImprexPattern = pattern;
            Apply();
        }
    }

    /// <summary>Takes back what this applier added, and the applier itself. Copied values and slots stay.</summary>
    public void Remove()
    {
        AddedSceneObjects.ForEach(DestroySceneObject);
        for (var i = AddedComponents.Count - 1; i >= 0; i--)
        {
            DestroyComponent(AddedComponents[i]);
        }

        foreach (var nested in TakeBackSources())
        {
            try
            {
                nested.Alive()?.Apply();
            }
            catch (Exception exception)
            {
                Logger.Warning($"Cause exception when apply SubApplier. {exception}", this);
            }
        }

        DestroyComponent(this);
    }

    internal void Warn(string message) => Logger.Warning(message, this);

    /// <summary>
    /// Takes an object out of its tree at once, so that neither the layout nor another pass in this frame counts on it,
    /// and destroys it when the frame is over.
    /// </summary>
    internal void DestroySceneObject(SceneObject? item) => Guard(() =>
    {
        if (item.Alive() is { } gone)
        {
            gone.SetActive(false);
            gone.Transform.SetParent(null, keepWorldPlace: false);
            Destroy(gone);
        }
    });

    /// <summary>Destroys a component at once, as another pass in this frame would otherwise take it for a lasting one.</summary>
    internal void DestroyComponent(Component? component) => Guard(() => DestroyImmediate(component.Alive()));

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Apply();
    }

    private HashSet<ImprexApplier> TakeBackSources()
    {
        var affected = new HashSet<ImprexApplier>();
        foreach (var record in AddedSubImprexSourcesCollection)
        {
            if (record.Target.Alive() is { ImprexSources: { } sources } nested)
            {
                record.ImprexSources?.ForEach(source => sources.Remove(source));
                affected.Add(nested);
            }
        }

        return affected;
    }

    private void ForgetTheGone()
    {
        Contents.RemoveAll(static content => content.ContentInstance.Alive() is null);
        AddedSceneObjects.RemoveAll(static item => item.Alive() is null);
        AddedComponents.RemoveAll(static component => component.Alive() is null);
        foreach (var record in AddedSubImprexSourcesCollection)
        {
            record.ImprexSources?.RemoveAll(static source => source.Alive() is null);
        }

        AddedSubImprexSourcesCollection.RemoveAll(static record => record.Target.Alive() is null || record.ImprexSources is not { Count: > 0 });
    }

    private void Guard(Action destroy)
    {
        try
        {
            destroy();
        }
        catch (Exception exception)
        {
            Logger.Warning($"Cause exception when destroy. {exception}", this);
        }
    }
}
