/*
 * Copies chosen members from a template component onto the matching component of a target, adding
 * that component where allowed. Apply copies the values and reports whether references need work;
 * AdjustReference then does that work once the target's hierarchy is complete. Both go through
 * delegates built once per style from MemberNames, each bound to the style of the chain that names
 * the member. Changing names or the base clears only this style's name caches, so after a first
 * use ClearCache is needed, also on styles based on this one.
 */
namespace Talmet.Quorin.Components.Imprex;

/// <summary>
/// The style of one component class. It may be based on another one: a member that it doesn't name itself comes from
/// the nearest style of the chain that does.
/// </summary>
public abstract class StyleBase<TComponent> : StyleBase, IStoredNotices
    where TComponent : Component
{
    /// <summary>Chains are short; one this long leads back into itself.</summary>
    private const int LongestChain = 64;

    /// <summary>
    /// Typed without the component class, so the getter of BasedOn casts it; a style of another
    /// class stored here makes that cast throw.
    /// </summary>
    [Stored]
    private StyleBase? _basedOn;

    [Stored]
    private string[] _selfMemberNames = [];

    private string[]? basedOnMemberNames;
    private string[]? memberNames;
    private HashSet<string>? selfMemberNamesHashSet;
    private (string Name, Action<TComponent> Set)[]? setters;
    private Action<TComponent>[]? referenceAdjusters;

    /// <summary>The template component.</summary>
    [Stored]
    public TComponent? Source { get; set; }

    public StyleBase<TComponent>? BasedOn
    {
        // A destroyed base counts as none, so the chain ends there.
        get => (StyleBase<TComponent>?)_basedOn.Alive();
        set
        {
            if (!ReferenceEquals(_basedOn, value))
            {
                _basedOn = value;
                (basedOnMemberNames, memberNames) = (null, null);
                // Needed at once, because MemberNames and IsValid follow the chain by recursion
                // and would not end in a loop.
                BreakLoop();
            }
        }
    }

    /// <summary>The members that this style itself copies, in this order. After a first use, a change needs <see cref="ClearCache"/>.</summary>
    public string[] SelfMemberNames
    {
        get => _selfMemberNames;
        set
        {
            _selfMemberNames = value;
            (memberNames, selfMemberNamesHashSet) = (null, null);
        }
    }

    public string[] BasedOnMemberNames => basedOnMemberNames ??= BasedOn?.MemberNames ?? [];

    /// <summary>
    /// Own names come first and a repeated name keeps its first place: own [A, B] with based-on [B,
    /// C] gives [A, B, C].
    /// </summary>
    public override string[] MemberNames => memberNames ??= [.. SelfMemberNames.Concat(BasedOnMemberNames).Distinct()];

    /// <summary>
    /// Each style of the chain needs a living template, as any of them may supply a member. Having
    /// no base is fine.
    /// </summary>
    public override bool IsValid => Source.Alive() is not null && BasedOn?.IsValid != false;

    protected HashSet<string> SelfMemberNamesHashSet => selfMemberNamesHashSet ??= [.. SelfMemberNames];

    public override StyleApplyResult Apply(SceneObject target)
    {
        if (!IsValid)
        {
            Logger.WarningFormat("{0}({1}) is invalid", SceneObject.Name, ContentTypes.NameOf(GetType()));
            return StyleApplyResult.FailedResult;
        }

        var component = FindTarget(target);
        // Noted before the component is added, since the result must tell a component added here
        // from one found. StylePass records only the added ones for later removal.
        var isMissing = component is null;
        if (isMissing && CanAddComponent)
        {
            component = (TComponent?)target.AddComponent(Type!);
        }

        if (component is null)
        {
            Logger.WarningFormat("{0}({1}) cannot apply to {2}", ContentTypes.NameOf(GetType()), SceneObject.Name, target.Name);
            return StyleApplyResult.FailedResult;
        }

        CopyMembers(target, component);
        return new(true, component, isMissing, GetReferenceAdjusters().Length > 0);
    }

    public override void AdjustReference(SceneObject target)
    {
        if (!IsValid || FindTarget(target) is not { } component)
        {
            return;
        }

        foreach (var adjust in GetReferenceAdjusters())
        {
            adjust(component);
        }
    }

    public override void ClearCache()
    {
        ClearNames();
        (setters, referenceAdjusters) = (null, null);
    }

    public override Component? FindSource(string memberName) => FindOwner(memberName)?.Source;

    public virtual void OnBeforeSave()
    {
    }

    /// <summary>
    /// Stored values may reach the fields without passing the property setters, so what those do is
    /// made up for here.
    /// </summary>
    public virtual void OnAfterLoad()
    {
        ClearNames();
        BreakLoop();
    }

    /// <summary>What copies a member of this style's own template.</summary>
    protected abstract Action<TComponent> GetSetterCore(string memberName);

    /// <summary>What points a member to the target's own objects; none for members that refer to no object.</summary>
    protected abstract Action<TComponent>? GetReferenceAdjusterCore(string memberName);

    /// <summary>
    /// Only for names out of MemberNames, which are sure to have an owner; another name throws. The
    /// call goes to the owner so that the value is read from its template, not from this style's.
    /// </summary>
    protected Action<TComponent> GetSetter(string memberName) => FindOwner(memberName)!.GetSetterCore(memberName);

    protected Action<TComponent>? GetReferenceAdjuster(string memberName) => FindOwner(memberName)!.GetReferenceAdjusterCore(memberName);

    private TComponent? FindTarget(SceneObject target) => (TComponent?)target.GetComponent(Type!);

    /// <summary>A target that carries a style of this class itself keeps the members that its own style names.</summary>
    private void CopyMembers(SceneObject target, TComponent component)
    {
        setters ??= Array.ConvertAll(MemberNames, name => (name, GetSetter(name)));
        // These names include the ones that the target's style inherits from its own chain, not
        // just those it lists itself.
        var kept = (target.GetComponent(GetType()) as StyleBase)?.MemberNames;
        foreach (var (name, set) in setters)
        {
            if (kept is null || !kept.Contains(name))
            {
                set(component);
            }
        }
    }

    private Action<TComponent>[] GetReferenceAdjusters()
    {
        // An empty result is cached too, so a style without references searches its members once.
        if (referenceAdjusters is null)
        {
            var found = ListPool<Action<TComponent>>.Get();
            foreach (var name in MemberNames)
            {
                if (GetReferenceAdjuster(name) is { } adjuster)
                {
                    found.Add(adjuster);
                }
            }

            referenceAdjusters = [.. found];
            ListPool.Release(found);
        }

        return referenceAdjusters;
    }

    /// <summary>
    /// Starts at this style, so its own entry wins over the same name further up. Null if no style
    /// of the chain names the member.
    /// </summary>
    private StyleBase<TComponent>? FindOwner(string memberName)
    {
        var level = this;
        while (level is not null && !level.SelfMemberNamesHashSet.Contains(memberName))
        {
            level = level.BasedOn;
        }

        return level;
    }

    private void ClearNames() => (basedOnMemberNames, memberNames, selfMemberNamesHashSet) = (null, null, null);

    private void BreakLoop()
    {
        var length = 0;
        for (var level = BasedOn; level is not null; level = level.BasedOn)
        {
            // Counts bases, not repeats: 64 pass, and at the 65th this style drops its link. With
            // A based on B and B on A, the walk from A goes B, A, B and so on until the limit, and
            // A loses its base. A straight chain of that length is cut as well.
            if (++length > LongestChain)
            {
                Logger.WarningFormat("{0}({1}) is based on itself", SceneObject.Name, ContentTypes.NameOf(GetType()));
                _basedOn = null;
                return;
            }
        }
    }
}
