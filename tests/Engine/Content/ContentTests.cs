/*
 * Checks how XML content turns into scene objects: stored members, references that start with "#",
 * nested templates, scenes and the report of mistakes. A test writes files through ContentFiles
 * into a temporary folder, then loads them through Folder or drives ContentBuilder itself. Folder
 * logs a fault and answers null, while the builder throws, so tests that look at the exception go
 * past Folder. The public types at the end are what the XML names: Sample holds references to
 * Other and a list of Entry, while Demanding and Bomb are there to fail.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no test sees the files of another.
    /// </summary>
    private readonly ContentFiles files = new();

    private ContentFolder Folder => files.Folder;

    public void Dispose() => files.Dispose();

    [Fact]
    public void A_template_sets_stored_members_and_points_to_its_own_objects()
    {
        // "with" puts a second component on the same object and "Other.Label" addresses it. The
        // first child asks for "#row/inner" before that object appears in the text, so references
        // can't be resolved while reading from top to bottom.
        Write("Row", """
            <Template>
              <Sample id="row" count="3" Place="1, 2" Next="#inner" with="Other" Other.Label="hello" active="false" layer="UI">
                <Sample name="first" Next="#row/inner"/>
                <Other id="inner" Label="茶山"/>
                <Sample.Entries><Entry Weight="2.5" Owner="#inner"/><Entry Kinds="Round, Red"/></Sample.Entries>
              </Sample>
            </Template>
            """);

        var row = Folder.Load<Sample>("Row")!;
        Assert.True(row.SceneObject.IsTemplate);
        // The layer's name "UI" has become the number 5, and "1, 2" a vector.
        Assert.Equal((3, new Vector2(1, 2), false, 5), (row.Count, row.Place, row.SceneObject.ActiveSelf, row.SceneObject.Layer));
        Assert.Equal("hello", row.GetComponent<Other>()!.Label);
        Assert.Equal("茶山", row.Next!.Label);
        // "#inner" and "#row/inner" are two ways to the same object, so both must give one
        // instance.
        Assert.Same(row.Next, row.Transform.GetChild(0).GetComponent<Sample>()!.Next);
        Assert.Same(row.Next, row.Entries[0].Owner);
        Assert.Equal(Kind.Round | Kind.Red, row.Entries[1].Kinds);
        // OnAwake counts only an "inner" labelled "茶山", which this test alone writes. Zero
        // therefore shows that loading a template awakens nothing, whatever other tests awaken.
        Assert.Equal(0, Other.Awakened);
    }

    [Fact]
    public void A_copy_points_into_itself_and_keeps_what_lies_outside()
    {
        Write("Row", """
            <Template>
              <Sample Next="#inner" Cell="5"><Other id="inner" Label="x"/><Sample.Entries><Entry Owner="#inner"/></Sample.Entries></Sample>
            </Template>
            """);
        // It belongs to no template, so a copy must keep this reference, while Next and Owner have
        // to move to the copy's own child.
        var outside = new SceneObject("outside").AddComponent<Other>();
        var row = Folder.Load<Sample>("Row")!;
        row.Outside = outside;

        // Twenty copies, with a pause of 50 ms after the eleventh, are held to the same result, so
        // that a copy made later can't differ from the first.
        for (var i = 0; i < 20; i++)
        {
            var copy = row.Copy();
            Assert.NotSame(row.Next, copy.Next);
            Assert.Same(copy.Transform.GetChild(0).GetComponent<Other>(), copy.Next);
            Assert.Same(copy.Next, copy.Entries[0].Owner);
            Assert.Same(outside, copy.Outside);
            // Cell="5" arrives through StoredValue, which leaves Published alone. A copy that went
            // through Publish would show 1 here.
            Assert.Equal((5, 0), (copy.Cell.Value, copy.Cell.Published));
            // The object has an id but no name of its own: the id serves as its name, and copying
            // adds nothing to it.
            Assert.Equal("inner", copy.Next!.Name);
            EngineObject.DestroyImmediate(copy.SceneObject);
            Thread.Sleep(i == 10 ? 50 : 0);
        }
    }

    [Fact]
    public void A_template_offers_settings_and_a_place_for_further_children()
    {
        // One setting may do several things: whoever gives Caption fills the label's text and also
        // switches the label off.
        Write("Shared/Button", """<Template Caption="label.Label; label.enabled=false"><Sample><Other name="label"/></Sample></Template>""");
        // Answer="3" is passed on twice: as text through the button's Caption and as a number to
        // Count. "content" names the object that receives further children.
        Write("Shared/Popup", """
            <Template content="body" Answer="ok.Caption; this.Count">
              <Sample><Sample name="body"/><Use template="Shared/Button" name="ok"/></Sample>
            </Template>
            """);
        // This template declares neither settings nor a place for children. The one below it still
        // gets its child into "body", so both reach through a template whose root is a Use.
        Write("Shared/Question", """<Template><Use template="Shared/Popup" Answer="3"/></Template>""");
        Write("Shared/Warning", """<Template><Use template="Shared/Question"><Other name="text"/></Use></Template>""");

        var popup = Folder.Load<Sample>("Shared/Warning")!.Transform;
        var label = popup.Find("ok/label")!.GetComponent<Other>()!;
        Assert.Equal(("3", false, 3), (label.Label, label.enabled, popup.GetComponent<Sample>()!.Count));
        Assert.NotNull(popup.Find("body/text"));
    }

    [Fact]
    public void A_nested_template_takes_changes_from_outside()
    {
        Write("Shared/Button", """<Template><Sample Count="1"><Other id="caption" Label="old"/></Sample></Template>""");
        // Set changes an object that the nested template already has, while the Other element
        // becomes a further child. "#buy/caption" looks into the nested template from outside.
        Write("Scenes/Shop", """
            <Scene>
              <Use template="Shared/Button" id="buy" Count="9"><Set at="caption" Label="買"/><Other name="more" Label="new"/></Use>
              <Sample name="user" Next="#buy/caption"/>
            </Scene>
            """);
        var scene = new Scene("Shop");
        // Building proceeds as the sequence is walked, so Count is called to run it to the end;
        // the number itself isn't needed.
        _ = new ContentBuilder(ContentNode.Read(Folder.FindScene("Shop")!)).BuildScene(scene).Count();

        var button = scene.Roots[0].GetComponent<Sample>()!;
        Assert.Equal(9, button.Count);
        Assert.Equal(["買", "new"], button.GetComponentsInChildren<Other>(true).Select(other => other.Label));
        Assert.Equal("買", scene.Roots[1].GetComponent<Sample>()!.Next!.Label);
        // The change was meant for this one use; the shared template must still say "old".
        Assert.Equal("old", Folder.Load<Sample>("Shared/Button")!.GetComponentsInChildren<Other>(true)[0].Label);
    }

    [Fact]
    public void A_member_that_the_main_component_lacks_is_found_on_the_others()
    {
        // Count belongs to Sample, Label to the added Other and LocalPosition to the Transform,
        // though all three are written without a prefix.
        Write("Row", "<Template><Sample with='Other' Count='3' Label='x' LocalPosition='1, 2, 3'/></Template>");
        var row = Folder.Load<Sample>("Row")!;
        Assert.Equal((3, "x", new Vector3(1, 2, 3)), (row.Count, row.GetComponent<Other>()!.Label, row.Transform.LocalPosition));
    }

    /// <summary>
    /// The line is counted from 1 through the breaks in the text: two of them stand before the
    /// misspelt Conut, so 3 is expected. Suggestions respect case, as 'other' leads to 'Other'.
    /// </summary>
    [Theory]
    [InlineData("<Template>\n<Sampel/></Template>", 2, "no component 'Sampel'. Is 'Sample' meant?")]
    [InlineData("<Template><Sample\n/>\n</Templat>", 3, "Templat")]
    [InlineData("<Template>\n\n<Sample Conut='3'/></Template>", 3, "has no 'Conut'. Is 'Count' meant?")]
    [InlineData("<Template><Sample Count='three'/></Template>", 1, "three")]
    [InlineData("<Template><Sample with='other'/></Template>", 1, "no component 'other'. Is 'Other' meant?")]
    [InlineData("<Template><Sample Next='#iner'><Other id='inner'/></Sample></Template>", 1, "called 'iner'. Is 'inner' meant?")]
    [InlineData("<Template><Sample Next='Rows/Missing'/></Template>", 1, "no Other 'Rows/Missing'")]
    [InlineData("<Template><Demanding/></Template>", 1, "Demanding needs 'Needed'")]
    public void A_mistake_is_named_with_its_line(string text, int line, string problem)
    {
        Write("Broken", text);
        // The builder is used directly because Folder.Load would turn the exception into a log
        // message and null.
        var error = Assert.Throws<ContentException>(() => new ContentBuilder(ContentNode.Read(Folder.Find("Broken", ".xml")!)).BuildTemplate());
        Assert.Equal(line, error.Line);
        Assert.Contains(problem, error.Message);
        Assert.StartsWith("Broken(", error.Message);
    }

    [Fact]
    public void A_whole_path_names_nothing_in_the_folder()
    {
        Write("Row", "<Template/>");
        var file = Folder.Find("Row", ".xml")!;
        // The file exists under this path, but names must be relative to the folder. Simply
        // combining paths wouldn't ensure that, since Path.Combine drops the first part when the
        // second is rooted.
        Assert.Null(Folder.Find(Path.ChangeExtension(file.FullPath, null), ".xml"));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_named()
    {
        Write("Held", "<Template/>");
        var file = Folder.Find("Held", ".xml")!;
        // FileShare.None makes a second attempt to open the file fail for as long as this stream
        // lives, which is until the test ends.
        using var hold = File.Open(file.FullPath, FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.StartsWith("Held(", Assert.Throws<ContentException>(() => ContentNode.Read(file)).Message);
    }

    /// <summary>
    /// The asset type to ask for, the file to write and its faulty text. The files are called
    /// "Torn" because the test loads that name without an extension.
    /// </summary>
    public static TheoryData<Type, string, string> BrokenFiles => new()
    {
        { typeof(SceneObject), "Torn.xml", "<Image" },
        { typeof(SceneObject), "Torn.xml", "" },
        { typeof(SceneObject), "Torn.xml", "<Image Type=\"9999999999999999999\"/>" },
        { typeof(SceneObject), "Torn.xml", "<Canvas SortingOrder=\"9999999999999999999\"/>" },
        { typeof(SceneObject), "Torn.xml", "<Bomb/>" },
        { typeof(Material), "Torn.xml", "<Material shader=\"no shader\"/>" },
        { typeof(AnimationClip), "Torn.xml", "<Clip length=\"long\"/>" },
        { typeof(AnimatorController), "Torn.xml", "<Controller><State/></Controller>" },
        { typeof(SkeletonData), "Torn.svg", "<svg" },
        { typeof(SkeletonData), "Torn.xml", "<Figure/>" },
        { typeof(SoundClip), "Torn.score", "\u0001 tempo tempo" },
        { typeof(SoundSheet), "Torn.tsv", "one\ttwo\nthree" },
        { typeof(Font), "Torn.ttf", "no font" },
    };

    [Theory]
    [MemberData(nameof(BrokenFiles))]
    public void A_broken_file_of_any_kind_is_named_once_and_answers_nothing(Type type, string file, string text)
    {
        Write(file, text);
        using var messages = new LoggedTexts();
        // The second load must answer null again but stay silent, since exactly one message is
        // allowed for both.
        var answers = new[] { Folder.Load(type, "Torn"), Folder.Load(type, "Torn") };

        Assert.Equal([null, null], answers);
        Assert.Contains("Torn", Assert.Single(messages));
    }

    [Fact]
    public void Assets_that_nobody_needs_are_released_and_can_be_loaded_again()
    {
        Write("Shown", "<Template><Sample/></Template>");
        Write("Old", "<Template><Sample/></Template>");
        var shown = Folder.Load<SceneObject>("Shown");
        // Only a weak reference comes back, so nothing in this method keeps the asset alive.
        var old = LoadForAMoment("Old");

        Folder.ReleaseUnused();
        GC.Collect();
        // One release isn't enough: the asset survives the first and goes with the second, if
        // nobody has asked for it in between.
        Assert.True(old.IsAlive);
        Folder.ReleaseUnused();
        GC.Collect();

        Assert.False(old.IsAlive);
        // Comparing it here also keeps "Shown" reachable through both collections; without a later
        // use the runtime might treat the variable as dead.
        Assert.Same(shown, Folder.Load<SceneObject>("Shown"));
        Assert.NotNull(Folder.Load<SceneObject>("Old"));
        Assert.Null(Folder.Load<SceneObject>("Missing"));
    }

    /// <summary>
    /// If this were inlined, the loaded object could linger in the test's own stack frame and
    /// survive the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference LoadForAMoment(string path) => new(Folder.Load<SceneObject>(path));

    private void Write(string path, string text) => files.Write(path, text);
}

/// <summary>
/// Powers of two, so that "Round, Red" in an attribute gives 1 | 2 = 3.
/// </summary>
[Flags]
public enum Kind
{
    Round = 1,
    Red = 2,
}

public sealed class Sample : ScriptComponent
{
    /// <summary>
    /// The field can't be replaced, so content changes what is inside: Cell="5" ends up in its
    /// StoredValue.
    /// </summary>
    [Stored]
    private readonly Cell _cell = new();

    /// <summary>
    /// A public field is set from content without being marked, whereas the properties below, even
    /// those with a private setter, carry Stored.
    /// </summary>
    public Vector2 Place;

    [Stored]
    public int Count { get; private set; }

    /// <summary>
    /// A reference names an object, and the member receives the component of its own type from it.
    /// It is nullable, so a template may leave it out.
    /// </summary>
    [Stored]
    public Other? Next { get; private set; }

    [Stored]
    public Other? Outside { get; set; }

    /// <summary>
    /// Filled from the Sample.Entries element, with one Entry for each element inside.
    /// </summary>
    [Stored]
    public List<Entry> Entries { get; private set; } = [];

    public Cell Cell => _cell;
}

/// <summary>
/// A plain class, not a component: it has no scene object and exists only within the list of a
/// Sample.
/// </summary>
public sealed class Entry
{
    public float Weight = 1;
    public Kind Kinds;
    public Other? Owner;
}

public sealed class Other : ScriptComponent
{
    public string Label = "";

    public static int Awakened { get; private set; }

    /// <summary>
    /// The two conditions keep this static count free of the many other objects that tests create.
    /// </summary>
    protected override void OnAwake() => Awakened += SceneObject.Name == "inner" && Label == "茶山" ? 1 : 0;
}

public sealed class Demanding : ScriptComponent
{
    /// <summary>
    /// It isn't nullable, and content that leaves it out is refused with "Demanding needs
    /// 'Needed'". The null! only quiets the compiler.
    /// </summary>
    public Other Needed = null!;
}

public sealed class Cell : IStoredCell
{
    public int Value { get; private set; }

    public int Published { get; private set; }

    public Type ValueType => typeof(int);

    public object? StoredValue
    {
        get => Value;
        // Storing sets the value without publishing it, so Published tells the two ways of writing
        // apart.
        set => Value = (int)value!;
    }

    public void Publish(int value) => (Value, Published) = (value, Published + 1);
}

/// <summary>
/// Stands for a component whose own constructor fails; loading it must end in a logged message and
/// not in an exception.
/// </summary>
public sealed class Bomb : ScriptComponent
{
    public Bomb() => throw new InvalidOperationException("broken on purpose");
}
