/*
 * Brings an applier's object into line with its source hierarchies. Stamp must run for the root
 * sources first and Finish after them, since Finish removes whatever was not met by then. Stamping
 * descends through source and target together, matches children by name, creates missing ones,
 * applies the styles, and strikes what it meets off the unwanted sets. References and nested
 * appliers are only queued on the way, as they depend on the finished hierarchy. The applier's
 * lists of added things, slot contents and handed-down sources carry the state from one pass to
 * the next.
 */
namespace Talmet.Quorin.Components.Imprex;

/// <summary>
/// One pass of an applier: walks through the source hierarchies and the target's side by side. What an earlier pass
/// added starts out as unwanted; what this one meets again is wanted; the rest goes at the end.
/// </summary>
internal sealed class StylePass(ImprexApplier applier)
{
    /// <summary>
    /// Copies taken at the start: what this pass adds goes into the applier's lists but not into
    /// these sets, so Finish can't remove it.
    /// </summary>
    private readonly HashSet<SceneObject> unwantedObjects = [.. applier.AddedSceneObjects];
    private readonly HashSet<Component> unwantedComponents = [.. applier.AddedComponents];
    /// <summary>
    /// Kept apart from the applier's own list until Finish, because TakeOverContent still searches
    /// that one for the slots of the last pass.
    /// </summary>
    private readonly List<ImprexContent> contents = [];
    private readonly List<(StyleBase Style, SceneObject Target)> referenceTasks = [];
    private readonly Queue<ImprexApplier> nestedAppliers = [];

    /// <summary>Stamps the applier's own object after a root source.</summary>
    public void Stamp(SceneObject source) => Stamp(source, null, TemplateSettings.Default);

    /// <summary>Removes what is no longer wanted, then has the references adjusted and the appliers further down run.</summary>
    public void Finish()
    {
        applier.Contents.Clear();
        applier.Contents.AddRange(contents);
        foreach (var item in unwantedObjects)
        {
            applier.AddedSceneObjects.Remove(item);
            applier.DestroySceneObject(item);
        }

        // The set has no order, so the applier's list supplies it: the component added last goes
        // first, ahead of earlier ones that it may need. The array is needed because the loop
        // removes from the list being queried.
        foreach (var component in applier.AddedComponents.Where(unwantedComponents.Contains).Reverse().ToArray())
        {
            applier.AddedComponents.Remove(component);
            applier.DestroyComponent(component);
        }

        // Waits until all roots are stamped and leftovers are gone, since a reference may lead to
        // an object that a later root brought in.
        foreach (var (style, target) in referenceTasks)
        {
            style.AdjustReference(target);
        }

        // Runs last, when the sources handed to these appliers are complete. One that was queued
        // but destroyed above is skipped.
        while (nestedAppliers.TryDequeue(out var nested))
        {
            nested.Alive()?.Apply();
        }
    }

    private Stamped Stamp(SceneObject source, SceneObject? parent, TemplateSettings parentSettings)
    {
        // Settings are inherited downwards: a provider on the source object replaces those of the
        // parent as a whole, for this object and for its children.
        var settings = source.GetComponent<TemplateSettingsProvider>()?.Settings ?? parentSettings;
        var target = parent is null ? applier.SceneObject : FindChild(parent, source.Name);
        var marker = source.GetComponent<ContentMarker>();
        if (marker is not null)
        {
            target = TakeOverContent(marker.ContentIdentifier, parent, target);
        }

        // Read after the takeover, so a slot object moved here from its former place doesn't count
        // as new and isn't recorded a second time.
        var isNew = target is null;
        if (target is not null)
        {
            unwantedObjects.Remove(target);
        }
        else if (parent is null || !settings.CanCreateSceneObject)
        {
            // Without a counterpart and without leave to create one, the whole source branch is
            // left out; the missing target also keeps it out of the parent's sorting.
            return new(null, settings);
        }
        else
        {
            target = Create(source.Name, parent);
        }

        // A root's target is the applier's own object. Its applier is the one running now, so it
        // must not be queued as a nested one.
        if (parent is not null)
        {
            UpdateNestedApplier(source, target);
        }

        if (!ApplyStyles(source, target))
        {
            return new(null, settings);
        }

        if (marker is not null)
        {
            // One entry per identifier: if two source objects share one, the object stamped last
            // holds the slot.
            contents.RemoveAll(content => content.ContentIdentifier == marker.ContentIdentifier);
            contents.Add(new() { ContentInstance = target, ContentIdentifier = marker.ContentIdentifier });
        }

        if (isNew)
        {
            applier.AddedSceneObjects.Add(target);
        }

        StampChildren(source, target, settings);
        return new(target, settings);
    }

    /// <summary>
    /// The first child of that name counts. Two source siblings with one name, or same-named
    /// children of two roots, are therefore stamped onto a single target.
    /// </summary>
    private static SceneObject? FindChild(SceneObject parent, string name)
    {
        foreach (var child in parent.Transform.Children)
        {
            if (child.SceneObject.Name == name)
            {
                return child.SceneObject;
            }
        }

        return null;
    }

    private static SceneObject Create(string name, SceneObject parent)
    {
        var created = new SceneObject(name);
        created.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        return created;
    }

    /// <summary>Puts the slot object of the last pass, with all that a screen put into it, where the slot is now.</summary>
    private SceneObject? TakeOverContent(ImprexContentIdentifier identifier, SceneObject? parent, SceneObject? found)
    {
        if (contents.Exists(content => content.ContentIdentifier == identifier))
        {
            applier.Warn($"Imprex source has duplicated content identifier [{identifier}].\r\nThis causes fail to take over content.");
            return found;
        }

        var former = applier.Contents.Find(content => content.ContentIdentifier == identifier)?.ContentInstance.Alive();
        // Nothing to move if the slot is new, sits on the root, or is already the object found by
        // name.
        if (former is null || parent is null || ReferenceEquals(former, found))
        {
            return found;
        }

        // The former object takes the place of the one found by name, which is destroyed so that
        // the slot doesn't exist twice.
        former.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        if (found is not null)
        {
            applier.DestroySceneObject(found);
        }

        return former;
    }

    /// <summary>False if the target was lost on the way.</summary>
    private bool ApplyStyles(SceneObject source, SceneObject target)
    {
        foreach (var component in source.Components)
        {
            if (component is not StyleBase style || style.Apply(target) is not { IsApplied: true } result)
            {
                continue;
            }

            if (result.RequireReferenceAdjustment)
            {
                referenceTasks.Add((style, target));
            }

            // A component that was already there is wanted again. If it is the target's own, it
            // was never in the set and the call changes nothing.
            if (!result.IsAddedComponent)
            {
                unwantedComponents.Remove(result.Target!);
            }
            else if (result.Target.Alive() is { } added)
            {
                applier.AddedComponents.Add(added);
            }
            else
            {
                applier.Warn($"Lost target for apply style [{style.Type?.Name}] in [{source.Name}].");
                return false;
            }
        }

        return true;
    }

    private void StampChildren(SceneObject source, SceneObject target, TemplateSettings settings)
    {
        if (source.Transform.ChildCount == 0)
        {
            return;
        }

        // Rented anew on each level, because the recursion below fills lists of its own before
        // these are released.
        var (before, after) = (ListPool<SceneObject>.Get(), ListPool<SceneObject>.Get());
        foreach (var child in source.Transform.Children)
        {
            if (Stamp(child.SceneObject, target, settings) is { Target: { } stamped } result)
            {
                (result.Settings.CreatePositionType == CreatePositionType.BeforeExist ? before : after).Add(stamped);
            }
        }

        if (target.Transform.ChildCount > 1 && before.Count + after.Count > 0)
        {
            Sort(source, target, before, after);
        }

        ListPool.Release(before);
        ListPool.Release(after);
    }

    /// <summary>Stamped children stand before or after the target's own, whose order stays.</summary>
    private static void Sort(SceneObject source, SceneObject target, List<SceneObject> before, List<SceneObject> after)
    {
        foreach (var child in target.Transform.Children)
        {
            // Children without a namesake in this source go in the middle, between those stamped
            // before and after. They include what other roots added.
            if (FindChild(source, child.SceneObject.Name) is null)
            {
                before.Add(child.SceneObject);
            }
        }

        before.AddRange(after);
        // Compares the wanted order with the tail of the children. For children [A, X] with X
        // stamped before, the list is [X, A] and the start is 2 - 2 = 0; the orders differ, so X
        // and then A move to the end, giving [X, A]. Children missing from the list stay in front,
        // and a matching order moves nothing.
        var start = target.Transform.ChildCount - before.Count;
        if (!before.Select(static child => child.Transform).SequenceEqual(target.Transform.Children.Skip(start)))
        {
            before.ForEach(static child => child.Transform.SetAsLastSibling());
        }
    }

    /// <summary>Hands the sources that a source object has for the present pattern to the applier on its counterpart.</summary>
    private void UpdateNestedApplier(SceneObject source, SceneObject target)
    {
        var nested = target.GetComponent<ImprexApplier>();
        if (source.GetComponent<SubImprexSettings>()?.GetImprexSources(applier.CurrentImprexPattern).ToArray() is { Length: > 0 } given)
        {
            if (nested is null)
            {
                nested = target.AddComponent<ImprexApplier>();
                applier.AddedComponents.Add(nested);
            }

            // Only an applier that is given sources is marked as wanted. One from an earlier pass
            // that gets none now stays in the set and goes in Finish.
            unwantedComponents.Remove(nested);
            Give(given, nested);
        }

        if (nested is not null)
        {
            nestedAppliers.Enqueue(nested);
        }
    }

    /// <summary>
    /// The record notes which sources came from this applier, so that the nested one's own are left
    /// alone. With own source S, record [A, B] and given [B, C], A is removed and C added: the
    /// sources become [S, B, C], the record [B, C].
    /// </summary>
    private void Give(SceneObject[] given, ImprexApplier nested)
    {
        var sources = nested.ImprexSources ??= [];
        var record = applier.AddedSubImprexSourcesCollection.Find(known => ReferenceEquals(known.Target, nested));
        if (record is null)
        {
            record = new() { Target = nested, ImprexSources = [] };
            applier.AddedSubImprexSourcesCollection.Add(record);
        }

        foreach (var source in record.ImprexSources!.Except(given).ToArray())
        {
            record.ImprexSources!.Remove(source);
            sources.Remove(source);
        }

        // A source that the nested applier already lists is not recorded, so a later pass won't
        // take it away.
        foreach (var source in given.Except(sources).ToArray())
        {
            record.ImprexSources!.Add(source);
            sources.Add(source);
        }

        if (record.ImprexSources!.Count == 0)
        {
            applier.AddedSubImprexSourcesCollection.Remove(record);
        }
    }

    /// <summary>What a source object was stamped onto, or none, and the settings in force for it.</summary>
    private readonly record struct Stamped(SceneObject? Target, TemplateSettings Settings);
}
