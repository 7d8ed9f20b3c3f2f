namespace Engine;

/// <summary>
/// What a template offers to those who use it, as the attributes of its <c>&lt;Template&gt;</c> element say:
/// <c>content="body"</c> names the object that takes further children, and <c>Caption="label.text"</c> a member of an inner
/// object that can be set as if it were the template's own. An offer may set several members, some to a fixed value:
/// <c>Badge="count.text; badge.Visibility=Visible"</c>. The template's own object is called <c>this</c>.
/// </summary>
internal sealed class TemplateOffer
{
    private readonly Dictionary<string, Target[]> settings;

    /// <summary>Adds to what the template that this one is made of offers already.</summary>
    public TemplateOffer(ContentNode node, TemplateOffer? former)
    {
        Content = node["content"] ?? former?.Content;
        settings = new(former?.settings ?? []);
        foreach (var (name, targets) in node.Attributes)
        {
            if (name != "content")
            {
                settings[name] = Array.ConvertAll(targets.Split(';', StringSplitOptions.TrimEntries), target => Target.Parse(node, target));
            }
        }
    }

    /// <summary>The path to the object that takes further children; none means the template's own.</summary>
    public string? Content { get; }

    public bool TryGet(string name, out Target[] targets) => settings.TryGetValue(name, out targets!);

    /// <summary>A member of an inner object, and its value unless that is left to the user.</summary>
    internal readonly record struct Target(string Path, string Member, string? Value)
    {
        public static Target Parse(ContentNode node, string text)
        {
            var equals = text.IndexOf('=');
            var member = equals < 0 ? text : text[..equals];
            var dot = member.IndexOf('.');
            return dot > 0
                ? new(member[..dot], member[(dot + 1)..], equals < 0 ? null : text[(equals + 1)..])
                : throw node.Error($"'{text}' should name an object and a member, such as 'label.text'.");
        }
    }
}
