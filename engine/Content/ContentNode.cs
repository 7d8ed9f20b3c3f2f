/*
 * Turns an XML content file into a tree of nodes and hands out their attributes as text, typed
 * values or assets. The static Read opens the file and ReadElement builds the whole tree by
 * recursion, so the reader is closed before anyone sees a node. The indexer is the base of Require
 * and the typed Read, while Expect checks the tag and the attribute names. Complaints about a node
 * go through Error, which adds the file's path and the node's line.
 */
using System.Xml;

namespace Engine;

/// <summary>One element of a content file, with the line it stands on.</summary>
public sealed class ContentNode
{
    private ContentNode(ContentFile file, string tag, int line)
    {
        File = file;
        Tag = tag;
        Line = line;
    }

    public ContentFile File { get; }

    public string Tag { get; }

    public int Line { get; }

    public List<(string Name, string Value)> Attributes { get; } = [];

    public List<ContentNode> Children { get; } = [];

    public string Text { get; private set; } = "";

    /// <summary>Reads the whole file.</summary>
    public static ContentNode Read(ContentFile file)
    {
        try
        {
            using var reader = XmlReader.Create(file.FullPath, new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true, DtdProcessing = DtdProcessing.Prohibit });
            reader.MoveToContent();
            return ReadElement(file, reader);
        }
        catch (Exception exception) when (exception is XmlException or IOException or UnauthorizedAccessException)
        {
            throw new ContentException(file.Path, (exception as XmlException)?.LineNumber ?? 1, exception.Message, exception);
        }
    }

    public string? this[string attribute]
    {
        // Names are compared exactly. An attribute with an empty text counts as present, so
        // Require accepts it, and null means that it's missing.
        get
        {
            foreach (var (name, value) in Attributes)
            {
                if (name == attribute)
                {
                    return value;
                }
            }

            return null;
        }
    }

    /// <summary>An attribute that must be there.</summary>
    public string Require(string attribute) => this[attribute] ?? throw Error($"<{Tag}> needs '{attribute}'.");

    /// <summary>An attribute as a value, or the fallback if it isn't there.</summary>
    public T Read<T>(string attribute, T fallback = default!)
    {
        if (this[attribute] is not { } text)
        {
            return fallback;
        }

        try
        {
            return (T)ContentValue.Parse(typeof(T), text)!;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            throw Error($"{attribute}: {exception.Message}", exception);
        }
    }

    /// <summary>An asset by its path, or by its name alone if it stands beside this file.</summary>
    public T Load<T>(string path)
        where T : EngineObject
    {
        // In a file 'ui/menu.xml' the path 'button' is tried as 'ui/button' and then 'button' in
        // the file's own folder, and last as 'button' in Resources. A file at the top skips the
        // first step.
        var home = Path.GetDirectoryName(File.Path);
        return (string.IsNullOrEmpty(home) ? null : File.Folder.Load<T>($"{home}/{path}")) ?? File.Folder.Load<T>(path) ?? Resources.Load<T>(path)
            ?? throw Error($"There is no {typeof(T).Name} '{path}'.{Nearest.Hint(path, File.Folder.PathsFor(typeof(T)))}");
    }

    /// <summary>Refuses another tag, and attributes that nothing would read.</summary>
    public void Expect(string tag, params ReadOnlySpan<string> attributes)
    {
        if (Tag != tag)
        {
            throw Error($"<{Tag}> stands where <{tag}> is expected.");
        }

        foreach (var (name, _) in Attributes)
        {
            if (!attributes.Contains(name))
            {
                throw Error($"<{Tag}> has no '{name}'.{Nearest.Hint(name, attributes.ToArray())}");
            }
        }
    }

    public ContentException Error(string problem, Exception? cause = null) => new(File.Path, Line, problem, cause);

    private static ContentNode ReadElement(ContentFile file, XmlReader reader)
    {
        var node = new ContentNode(file, reader.Name, ((IXmlLineInfo)reader).LineNumber);
        while (reader.MoveToNextAttribute())
        {
            node.Attributes.Add((reader.Name, reader.Value));
        }

        // IsEmptyElement must be asked on the element, not on its last attribute. A self-closing
        // element has no end tag, so entering the loop would take its following siblings for
        // children.
        reader.MoveToElement();
        if (reader.IsEmptyElement)
        {
            return node;
        }

        // A nested call leaves the reader on its child's end tag, or on the self-closing child,
        // and the next Read moves past it. So an EndElement seen here is this element's own.
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
            {
                node.Children.Add(ReadElement(file, reader));
            }
            else if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
            {
                node.Text += reader.Value.Trim();
            }
        }

        return node;
    }
}
