using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Look;

/// <summary>The shared templates, of which every screen is made.</summary>
public sealed class LookTests : IDisposable
{
    private const string LongText = "前往中央市場的每日限定特賣會場";

    /// <summary>What is long for templates that only ever hold a number or a short name.</summary>
    private static readonly Dictionary<string, string> LongShortTexts = new()
    {
        ["Shared/Pill"] = "1,128,300",
        ["Shared/Item"] = "×9,999+",
        ["Shared/RoundButton"] = "公會戰排名",
    };

    private readonly UISystem screen = new SceneObject("screen", typeof(Canvas)).AddComponent<UISystem>();
    private readonly List<string> complaints = [];

    public LookTests() => Log.MessageReceived += Hear;

    public static TheoryData<string> Templates =>
        [.. Resources.Folder.PathsFor(typeof(SceneObject)).Where(static path => path.StartsWith("Shared/", StringComparison.Ordinal) && !path.Contains("/Styles/", StringComparison.Ordinal))];

    public void Dispose()
    {
        Log.MessageReceived -= Hear;
        EngineObject.DestroyImmediate(screen.SceneObject);
    }

    [Theory]
    [MemberData(nameof(Templates))]
    public void A_shared_template_stands_on_a_screen_and_no_long_text_leaves_its_room(string path)
    {
        var item = Resources.Load<SceneObject>(path)!.Copy(screen.Transform);
        foreach (var text in item.GetComponentsInChildren<Text>())
        {
            text.text = LongShortTexts.GetValueOrDefault(path, LongText);
        }

        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Empty(complaints);
        Assert.All(item.GetComponentsInChildren<Text>(), text =>
        {
            var (room, taken) = (text.RectTransform.Size, TextLayout.Measure(text.text, text.Settings, text.RectTransform.Size));
            Assert.True(taken.X <= room.X + 1 && taken.Y <= room.Y + 1, $"{text.SceneObject.Path} needs {taken} and has {room}.");
        });
    }

    private void Hear(LogMessage message)
    {
        if (message.Type != LogType.Log)
        {
            complaints.Add(message.Text);
        }
    }
}
