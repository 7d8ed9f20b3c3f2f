using System.Reflection;
using System.Xml;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Buttons;
using Talmet.Quorin.Components.Imprex;

namespace Game.Tests;

/// <summary>Every scene and template of the game, built without waking it.</summary>
public sealed class ContentTests : IDisposable
{
    /// <summary>Buttons that cover a whole screen, and things that put on a show of their own when they are touched.</summary>
    private static readonly string[] silent =
        ["skip", "next", "onward", "anywhere", "cover", "filter", "night", "gallery", "touch", "poke", "drum", "mode", "box1", "box2", "box3", "box4", "box5"];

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
            Array.ForEach([.. scene.Roots], root => ExpectAnswers(name, root));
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
                Try(() => ExpectAnswers(path, folder.Load<SceneObject>(path)!));
            }
        }

        AssertNoFaults();
    }

    private static bool IsTemplate(ContentFile? file)
    {
        using var reader = XmlReader.Create(file!.FullPath);
        return reader.IsStartElement("Template");
    }

    /// <summary>Whatever can be tapped answers at once, audibly or by moving.</summary>
    private void ExpectAnswers(string file, SceneObject root) => faults.AddRange(root.GetComponentsInChildren<Button>(includeInactive: true)
        .Where(button => button.GetType() == typeof(Button) && !file.StartsWith("Shared/Styles/", StringComparison.Ordinal) && !silent.Contains(button.SceneObject.Name))
        .Where(static button => button.GetComponent<ImprexApplier>() is null && button.GetComponent<ButtonReactivity>() is null
            && button.GetComponent<ButtonSound>() is null && button.GetComponent<PointerClickSound>() is null)
        .Select(button => $"{file}: the button '{button.SceneObject.Name}' neither sounds nor moves when it is tapped."));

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
