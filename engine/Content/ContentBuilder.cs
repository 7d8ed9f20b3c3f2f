/*
 * Turns the element tree of a content file into scene objects, templates or plain records. Objects
 * are made in two passes: BuildObject and Fill walk the tree, create objects and components and
 * queue each member's value in a list, then Finish runs that queue, checks required references and
 * calls OnAfterLoad. The passes share the name table, the queue and the list of built components,
 * which are not emptied, so a builder serves one build. The step methods are iterators: nothing
 * happens, not even an error, until the caller enumerates, and stopping early leaves members
 * unset. ReadRecord skips the queue and writes values at once.
 */
using System.Collections;

namespace Engine;

/// <summary>
/// Builds the objects that a content file describes. An element is an object and its tag the main component;
/// attributes set that component's stored members, or those of the first other one that has them, or with a dot those
/// of a certain one; a child element with a dot holds a list or record; <c>#name</c> refers to an object of the same file.
/// </summary>
internal sealed class ContentBuilder(ContentNode root)
{
    /// <summary>
    /// Attributes with a meaning of their own, which Fill must not look up as members. A component
    /// member with one of these names can only be reached with a dot or through a template's offer.
    /// </summary>
    private static readonly string[] ObjectAttributes = ["id", "name", "with", "active", "layer", "tag", "template", "at"];

    /// <summary>
    /// Objects by id and by name. A null value marks a name that several objects bear, so that
    /// Refer can tell an ambiguous name from an unknown one.
    /// </summary>
    private readonly Dictionary<string, SceneObject?> named = [];
    /// <summary>
    /// Member writes put off until all objects exist. They run in the order in which they were
    /// queued, so of two writes to one member the later wins.
    /// </summary>
    private readonly List<Action> settings = [];
    /// <summary>
    /// Each component with the element that errors about it should point to. One component can
    /// stand here several times, since a Set element lists the components of an object that is
    /// already there.
    /// </summary>
    private readonly List<(ContentNode Node, Component Component)> built = [];

    /// <summary>Builds the sleeping objects of a scene. Between any two of the steps others may have their turn.</summary>
    public IEnumerable<ContentNode> BuildScene(Scene scene)
    {
        if (root.Tag != "Scene")
        {
            throw root.Error("A scene file starts with <Scene>.");
        }

        foreach (var node in root.Children)
        {
            var item = BuildObject(node, null, scene);
            foreach (var step in Fill(node, item, scene))
            {
                yield return step;
            }

            // Only the outermost objects are added here, each after its whole subtree stands;
            // those below hang on their parent's transform. Their members are still unset at this
            // point.
            scene.Add(item);
        }

        // This waits for the last element, so a reference may point to an object further down in
        // the file.
        foreach (var step in Finish())
        {
            yield return step;
        }
    }

    public SceneObject BuildTemplate()
    {
        // Never returned as null: Fill yields at least once for the root object, so the loop
        // assigns it.
        SceneObject template = null!;
        foreach (var step in BuildTemplateInSteps())
        {
            template = step;
        }

        return template;
    }

    /// <summary>Each step yields the template, which is complete after the last.</summary>
    public IEnumerable<SceneObject> BuildTemplateInSteps()
    {
        if (root.Tag != "Template" || root.Children.Count != 1)
        {
            throw root.Error("A template file is a <Template> with one object in it.");
        }

        var template = BuildObject(root.Children[0], null, null);
        foreach (var _ in Fill(root.Children[0], template, null))
        {
            yield return template;
        }

        // Attributes on <Template> become an offer that wraps the one the object already has, if
        // any. This comes after Fill, so the attributes inside this file are resolved without the
        // new offer.
        template.Offer = root.Attributes.Count == 0 ? template.Offer : new(root, template.Offer);
        foreach (var _ in Finish())
        {
            yield return template;
        }
    }

    /// <summary>Reads a record that stands in a file of another kind; it may refer to assets, but to no objects.</summary>
    public static T ReadRecord<T>(ContentNode node) => (T)ReadRecord(node, typeof(T));

    /// <summary>
    /// The fresh builder knows no names, so a value like "#door" fails here with an error.
    /// </summary>
    public static object ReadRecord(ContentNode node, Type type) => new ContentBuilder(node).BuildRecord(node, type);

    private SceneObject BuildObject(ContentNode node, SceneObject? parent, Scene? scene)
    {
        var item = node.Tag == "Use" ? CopyTemplate(node, scene) : Create(node, scene);
        Describe(node, item);
        if (parent is not null)
        {
            item.Transform.Link(parent.Transform, int.MaxValue);
        }

        return item;
    }

    private static SceneObject Create(ContentNode node, Scene? scene)
    {
        // The tag is the last resort for a name: <Light> without name or id is called "Light".
        var item = new SceneObject(node["name"] ?? node["id"] ?? node.Tag, scene);
        // A plain <Object> gets no main component, so its attributes without a dot are looked up
        // in the transform first.
        if (node.Tag != "Object")
        {
            item.Main = Add(node, item, node.Tag);
        }

        return item;
    }

    private static SceneObject CopyTemplate(ContentNode node, Scene? scene)
    {
        var path = node.Require("template");
        // The folder of the file itself goes first, the common resources second. The folder keeps
        // the loaded template for later requests, hence the copy: changing the template itself
        // would change it for the next user.
        var template = node.File.Folder.Load<SceneObject>(path) ?? Resources.Load<SceneObject>(path)
            ?? throw node.Error($"There is no template '{path}'.{Nearest.Hint(path, Resources.Folder.PathsFor(typeof(SceneObject)))}");
        return new Copier().Copy(template, scene);
    }

    private static Component Add(ContentNode node, SceneObject item, string name)
    {
        var type = ContentTypes.FindComponent(name, node)
            ?? throw node.Error($"There is no component '{name}'.{Nearest.Hint(name, ContentTypes.ComponentNames)}");
        // The object has a transform from the start. Naming a kind that it already fits yields the
        // present one instead of attaching a second.
        return typeof(Transform).IsAssignableFrom(type) && type.IsInstanceOfType(item.Transform)
            ? item.Transform
            : item.Attach(type, ComponentType.Of(type));
    }

    /// <summary>Sets what belongs to the object itself and adds the further components.</summary>
    private void Describe(ContentNode node, SceneObject item)
    {
        if (node["name"] is { } name)
        {
            item.Name = name;
        }

        if (node["id"] is { } id)
        {
            if (!named.TryAdd(id, item))
            {
                throw node.Error($"The id '{id}' stands twice in this file.");
            }

            // For a copied template this replaces the name that came with the copy.
            item.Name = node["name"] ?? id;
        }

        // A name equal to the id is already in the table; entering it again would mark it as
        // ambiguous. With id "door" and name "Door" both lead to the object. Two <Light> elements
        // without name or id turn "Light" into null, and a third leaves it so.
        if (item.Name != node["id"])
        {
            named[item.Name] = named.ContainsKey(item.Name) ? null : item;
        }

        if (node["active"] is { } active)
        {
            item.PresetActive(Parse<bool>(node, active));
        }

        if (node["layer"] is { } layer)
        {
            item.Layer = Layers.FromName(layer) is var number and >= 0 ? number : throw node.Error($"There is no layer '{layer}'.");
        }

        item.Tag = node["tag"] ?? item.Tag;
        // The further components must be there before Fill, which looks for the owners of
        // attributes at once.
        AddFurther(node, item);
    }

    /// <summary>
    /// Returns the object it was given, so that Fill can use the call as a value for Set elements.
    /// </summary>
    private static SceneObject AddFurther(ContentNode node, SceneObject item)
    {
        foreach (var component in (node["with"] ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            Add(node, item, component);
        }

        return item;
    }

    /// <summary>Sets members and builds what stands inside the element.</summary>
    private IEnumerable<ContentNode> Fill(ContentNode node, SceneObject item, Scene? scene)
    {
        foreach (var (name, text) in node.Attributes)
        {
            if (!ObjectAttributes.Contains(name))
            {
                SetAttribute(node, item, name, text);
            }
        }

        yield return node;
        foreach (var child in node.Children)
        {
            // A tag with a dot is a member such as <Light.Colors>, unless the whole tag names a
            // component; then it is a child object like any other.
            if (child.Tag.Contains('.') && ContentTypes.FindComponent(child.Tag, child) is null)
            {
                var (component, member) = FindMember(child, item, child.Tag);
                // The member is looked up now, so a wrong name fails early; its content is read
                // only in Finish.
                SetMember(component, member, () => ReadElement(child, MemberType(component, member)));
                continue;
            }

            // Set reaches for an object that exists below this one and may add components to it.
            // Any other tag makes a new object, placed in the slot that the template's offer names
            // for content, or else directly below this one.
            var inner = child.Tag == "Set"
                ? AddFurther(child, FindInside(child, item, child.Require("at")))
                : BuildObject(child, item.Offer?.Content is { } slot ? FindInside(child, item, slot) : item, scene);
            foreach (var step in Fill(child, inner, scene))
            {
                yield return step;
            }
        }

        // Listed after the children's components, so OnAfterLoad reaches inner objects before
        // those around them.
        foreach (var component in item.Components)
        {
            built.Add((node, component));
        }
    }

    /// <summary>Sets a member of the object, or what its template offers under the name.</summary>
    private void SetAttribute(ContentNode node, SceneObject item, string name, string text)
    {
        // An offer goes before a member of the same name. One attribute may set several targets,
        // and a target with a value of its own ignores the text. The call repeats for the target,
        // so it may in turn be something that a nested template offers.
        if (item.Offer?.TryGet(name, out var targets) == true)
        {
            foreach (var target in targets)
            {
                SetAttribute(node, target.Path == "this" ? item : FindInside(node, item, target.Path), target.Member, target.Value ?? text);
            }

            return;
        }

        var (component, member) = FindMember(node, item, name);
        SetMember(component, member, () => Convert(node, MemberType(component, member), text));
    }

    private static (Component Component, StoredMember Member) FindMember(ContentNode node, SceneObject item, string name)
    {
        // The last dot parts owner and member: "A.B.size" means "size" of "A.B". Without a dot the
        // index is -1, and the slice after it is the whole name.
        var dot = name.LastIndexOf('.');
        var component = item.Main ?? item.Transform;
        if (dot >= 0)
        {
            var owner = name[..dot];
            component = item.Components.FirstOrDefault(candidate => ContentTypes.IsCalled(candidate.GetType(), owner))
                ?? throw node.Error($"{item.Name} has no component '{owner}'.{Nearest.Hint(owner, item.Components.Select(present => ContentTypes.NameOf(present.GetType())))}");
        }

        var type = StoredType.Of(component.GetType());
        if (type.Find(name[(dot + 1)..]) is { } member)
        {
            return (component, member);
        }

        // A name with a dot states its owner, so no other component is searched for it.
        return (dot < 0 ? FindElsewhere(item, name) : null)
            ?? throw node.Error($"{ContentTypes.NameOf(component.GetType())} has no '{name[(dot + 1)..]}'.{Nearest.Hint(name[(dot + 1)..], type.Members.Select(known => known.Name))}");
    }

    /// <summary>A member that the main component lacks may be that of the first other one that has it.</summary>
    private static (Component Component, StoredMember Member)? FindElsewhere(SceneObject item, string name)
    {
        foreach (var component in item.Components)
        {
            if (StoredType.Of(component.GetType()).Find(name) is { } member)
            {
                return (component, member);
            }
        }

        return null;
    }

    /// <summary>
    /// A cell is a wrapper around the value: the text must fit the type inside it, not that of the
    /// field. Asking may create the cell.
    /// </summary>
    private static Type MemberType(object owner, StoredMember member) =>
        member.IsCell ? CellOf(owner, member).ValueType : member.Field.FieldType;

    private static IStoredCell CellOf(object owner, StoredMember member)
    {
        if (member.Field.GetValue(owner) is IStoredCell present)
        {
            return present;
        }

        // An empty field gets a new cell, which is stored at once so that later calls find the
        // same one. The flag admits constructors that aren't public.
        var cell = (IStoredCell)Activator.CreateInstance(member.Field.FieldType, true)!;
        member.Field.SetValue(owner, cell);
        return cell;
    }

    /// <summary>Sets a member once all objects exist, since its value may refer to any of them.</summary>
    private void SetMember(object owner, StoredMember member, Func<object?> read)
    {
        if (member.IsCell)
        {
            var cell = CellOf(owner, member);
            // Both the reading and the writing wait for Finish; only the cell is fetched
            // beforehand.
            settings.Add(() => cell.StoredValue = read());
        }
        else
        {
            settings.Add(() => member.Field.SetValue(owner, read()));
        }
    }

    private object? ReadElement(ContentNode node, Type type)
    {
        // For a list each child element is one item, and items may be lists themselves.
        if (StoredType.ItemOf(type) is { } item)
        {
            var items = new ArrayList(node.Children.Count);
            foreach (var child in node.Children)
            {
                items.Add(ReadElement(child, item));
            }

            return StoredType.ToList(type, item, items);
        }

        // Text wins over attributes and children. A wholly empty element is parsed as empty text
        // if the type can be parsed; otherwise it becomes a record with its default values.
        if (node.Text.Length > 0 || (node.Attributes.Count == 0 && node.Children.Count == 0 && ContentValue.CanParse(type)))
        {
            return Convert(node, type, node.Text);
        }

        return BuildRecord(node, type);
    }

    /// <summary>Reads a plain record; the tag may name a derived class.</summary>
    private object BuildRecord(ContentNode node, Type type)
    {
        var concrete = ContentTypes.Find(node.Tag, type, node) ?? type;
        if (concrete.IsAbstract)
        {
            throw node.Error($"<{node.Tag}> names no kind of {type.Name}.");
        }

        // Held as an object, so a structure stays in one box and the writes by reflection reach
        // it.
        var record = Activator.CreateInstance(concrete, true)!;
        var stored = StoredType.Of(concrete);
        foreach (var (name, text) in node.Attributes)
        {
            var member = Require(name);
            Set(member, Convert(node, MemberType(record, member), text));
        }

        // Children come after the attributes, so a member given both ways keeps the child's value.
        foreach (var child in node.Children)
        {
            var member = Require(child.Tag);
            Set(member, ReadElement(child, MemberType(record, member)));
        }

        (record as IStoredNotices)?.OnAfterLoad();
        // Nested records have had their OnAfterLoad before this one. Objects that a record refers
        // to exist by then, but their own members may still be waiting in the queue.
        return record;

        StoredMember Require(string name) => stored.Find(name)
            ?? throw node.Error($"{concrete.Name} has no '{name}'.{Nearest.Hint(name, stored.Members.Select(known => known.Name))}");

        // Writes at once, unlike SetMember: for components this already runs inside Finish, and a
        // record read alone can't refer to objects.
        void Set(StoredMember member, object? value)
        {
            if (member.IsCell)
            {
                CellOf(record, member).StoredValue = value;
            }
            else
            {
                member.Field.SetValue(record, value);
            }
        }
    }

    private object? Convert(ContentNode node, Type type, string text)
    {
        if (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface)
        {
            // Empty text means no object, "#lamp" an object of this file, and anything else the
            // path of an asset.
            return text.Length == 0 ? null : text[0] == '#' ? Refer(node, type, text[1..]) : LoadAsset(node, type, text);
        }

        if (StoredType.ItemOf(type) is { } item)
        {
            var items = new ArrayList();
            // "1, 2,,3" gives three items, as empty parts are dropped. An item whose own text has
            // a comma must be written as a child element.
            foreach (var part in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                items.Add(Convert(node, item, part));
            }

            return StoredType.ToList(type, item, items);
        }

        return ParseText(node, type, text);
    }

    private static T Parse<T>(ContentNode node, string text) => (T)ParseText(node, typeof(T), text)!;

    private static object? ParseText(ContentNode node, Type type, string text)
    {
        try
        {
            return ContentValue.Parse(type, text);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or ArgumentException)
        {
            // Ties a parsing failure to the element it came from. Exceptions of other kinds pass
            // unchanged.
            throw node.Error(exception.Message, exception);
        }
    }

    /// <summary>
    /// Load answers null both for a missing file and for one that can't be read; the hint tells
    /// them apart when the exact path is among the known ones.
    /// </summary>
    private static object LoadAsset(ContentNode node, Type type, string path) =>
        node.File.Folder.Load(type, path) ?? Resources.Folder.Load(type, path)
        ?? throw node.Error($"There is no {type.Name} '{path}'.{Nearest.Hint(path, Resources.Folder.PathsFor(type))}");

    private object Refer(ContentNode node, Type type, string path)
    {
        var slash = path.IndexOf('/');
        // "lamp/bulb" looks up "lamp" in the table and then searches for "bulb" below it. Parts of
        // a copied template aren't in the table themselves, so this is the way to reach them.
        var name = slash < 0 ? path : path[..slash];
        if (!named.TryGetValue(name, out var target))
        {
            throw node.Error($"Nothing in this file is called '{name}'.{Nearest.Hint(name, named.Keys)}");
        }

        if (target is null)
        {
            throw node.Error($"Several objects are called '{name}'; give the one that is meant an id.");
        }

        if (slash >= 0)
        {
            target = FindInside(node, target, path[(slash + 1)..]);
        }

        // The wanted type decides what the name stands for: the object itself, then its main
        // component, then the first component that fits.
        return type.IsInstanceOfType(target) ? target
            : type.IsInstanceOfType(target.Main) ? target.Main!
            : target.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw node.Error($"'{path}' has no {type.Name}.");
    }

    /// <summary>An object below another one, by its path or by names that lead to it.</summary>
    private static SceneObject FindInside(ContentNode node, SceneObject item, string path) => Search(item, path)
        ?? throw node.Error($"There is no '{path}' in {item.Name}.{Nearest.Hint(path, item.Descendants().Select(below => below.Name))}");

    private static SceneObject? Search(SceneObject item, string path)
    {
        var names = path.Split('/', 2);
        // The exact path is tried first. After that steps may be left out: "Arm/Hand" also finds
        // Body/Arm/Lower/Hand. If one "Arm" has no "Hand" below it, the search goes on with the
        // next "Arm".
        return item.Transform.Find(path)?.SceneObject ?? item.Descendants().Where(below => below.Name == names[0])
            .Select(below => names.Length == 1 ? below : Search(below, names[1]))
            .FirstOrDefault(found => found is not null);
    }

    private IEnumerable<ContentNode> Finish()
    {
        // A queued write must not queue another, since changing the list during this loop throws.
        foreach (var set in settings)
        {
            set();
            yield return root;
        }

        var seen = new HashSet<Component>(ReferenceEqualityComparer.Instance);
        foreach (var (node, component) in built)
        {
            // Each component is checked and notified once, however often it was listed; its first
            // entry supplies the element for errors.
            if (seen.Add(component))
            {
                // Comes before OnAfterLoad, so that a component can count on its required
                // references there.
                RequireReferences(node, component);
                (component as IStoredNotices)?.OnAfterLoad();
                yield return node;
            }
        }
    }

    private static void RequireReferences(ContentNode node, Component component)
    {
        foreach (var member in StoredType.Of(component.GetType()).Members)
        {
            // Looks at the declared type of the field, so a member declared as an interface may
            // stay empty without an error.
            if (typeof(EngineObject).IsAssignableFrom(member.Field.FieldType) && member.Field.GetValue(component) is null && !member.MayBeNone)
            {
                throw node.Error($"{ContentTypes.NameOf(component.GetType())} needs '{member.Name}'.");
            }
        }
    }
}
