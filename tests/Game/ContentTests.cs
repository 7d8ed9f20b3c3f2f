using System.Reflection;
using System.Xml;

namespace Game.Tests;

/// <summary>Every scene and template of the game, built without waking it.</summary>
public sealed class ContentTests : IDisposable
{
    private readonly List<string> faults = [];

    public ContentTests() => Log.MessageReceived += Hear;

    public void Dispose() => Log.MessageReceived -= Hear;

    [Fact]
    public void Every_scene_can_be_built()
    {
        foreach (var name in Resources.Folder.SceneNames)
        {
            var scene = new Scene(name);
            Try(() => _ = new ContentBuilder(Resources.ReadScene(name)).BuildScene(scene).Count());
            scene.Clear();
        }

        AssertNoFaults();
    }

    [Fact]
    public void Every_template_can_be_built()
    {
        ContentFolder[] bundles = [.. Directory.GetDirectories(Path.Combine(Resources.ContentRoot, "bundles")).Select(static root => new ContentFolder(root))];
        foreach (var folder in bundles.Prepend(new(Resources.Folder.Root)))
        {
            foreach (var path in folder.PathsFor(typeof(SceneObject)).Where(path => IsTemplate(folder.Find(path, ".xml"))))
            {
                Try(() => folder.Load<SceneObject>(path));
            }
        }

        AssertNoFaults();
    }

    private static bool IsTemplate(ContentFile? file)
    {
        using var reader = XmlReader.Create(file!.FullPath);
        return reader.IsStartElement("Template");
    }

    private void AssertNoFaults() => Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));

    private void Try(Action build)
    {
        if (Record.Exception(build) is { } fault)
        {
            faults.Add(fault is TargetInvocationException { InnerException: { } cause } ? cause.ToString() : fault.Message);
        }
    }

    private void Hear(LogMessage message)
    {
        if (message.Type is LogType.Error or LogType.Exception)
        {
            faults.Add(message.Text);
        }
    }
}
