using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Look;

/// <summary>The shared templates, of which every screen is made.</summary>
public sealed class LookTests : IDisposable
{
    private const string LongText = "前往中央市場的每日限定特賣會場";

    /// <summary>What is long for templates that only ever hold a number or a short name.</summary>
    private static readonly Dictionary<string, string> LongShortTexts = new()
    {
        ["Shared/Pill"] = "1,128,300",
        ["Shared/SupportSkillIcon"] = "100.25%",
        ["Shared/Item"] = "×9999",
        ["Shared/RoundButton"] = "公會戰排名",
        ["Shared/SortBar"] = "排序與篩選",
        ["Shared/UserRow"] = "珍奶半糖去冰",
    };

    private readonly UISystem screen = new SceneObject("screen", typeof(Canvas)).AddComponent<UISystem>();
    private readonly List<string> complaints = [];

    public LookTests() => Log.MessageReceived += Hear;

    public static TheoryData<string> Templates => [.. Paths];

    private static IEnumerable<string> Paths => Resources.Folder.PathsFor(typeof(SceneObject))
        .Where(static path => path.StartsWith("Shared/", StringComparison.Ordinal) && !path.Contains("/Styles/", StringComparison.Ordinal));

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

    [Fact]
    public void No_pattern_changes_the_order_of_a_templates_parts()
    {
        foreach (var template in Paths.Select(static path => Resources.Load<SceneObject>(path)!.GetComponent<ImprexApplier>()).OfType<ImprexApplier>())
        {
            var applier = template.Copy(screen.Transform);
            Loop.Step(0.1f);
            foreach (var pattern in Enum.GetValues<ImprexPattern>())
            {
                applier.SwitchPattern(pattern);
                Assert.Equal(Parts(template), Parts(applier));
            }
        }
    }

    private static string Parts(Component item) => string.Join(' ', item.SceneObject.Descendants().Select(part => part.Name));

    private void Hear(LogMessage message)
    {
        if (message.Type != LogType.Log)
        {
            complaints.Add(message.Text);
        }
    }
}
