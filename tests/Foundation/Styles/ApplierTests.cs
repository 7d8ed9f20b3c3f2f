/*
 * Tests ImprexApplier, which brings components and children from source objects to a target and
 * exchanges them when the pattern changes. Each test writes its sources and target as markup,
 * Dress gives the source to the target's applier and lets a step pass, and Names then shows which
 * children are there and in which order. What a pattern brought goes with it, while the target's
 * own children and the content of a slot have to stay.
 */
using Talmet.Quorin.Components.Imprex;

namespace Foundation.Tests.Styles;

public sealed class ApplierTests : StyleTest
{
    /// <summary>
    /// The child own comes from no source, so its place in Names shows where new children are put
    /// and that it survives each change.
    /// </summary>
    private const string Dressed = """<Object name="target" with="ImprexApplier"><Text name="own"/></Object>""";

    [Theory]
    [InlineData("AfterExist", "own icon label")]
    [InlineData("BeforeExist", "icon label own")]
    public void Missing_children_are_created_beside_the_targets_own(string place, string order)
    {
        var source = Source("Source", $"""
            <Object name="source" with="TemplateSettingsProvider">
              <TemplateSettingsProvider.Settings CreatePositionType="{place}"/>
              <Image name="icon" FillOrigin="2" with="ImageStyle" ImageStyle.Source="#icon" ImageStyle.SelfMemberNames="FillOrigin"/>
              <Object name="label"><Object name="inner"/></Object>
            </Object>
            """);
        var target = Target(Dressed);
        var applier = Dress(target, source);
        // The 2 shows that the member listed in SelfMemberNames was carried over from the source,
        // and inner that a created child brings its own children.
        Assert.Equal((order, 2, "inner"), (Names(target), Get<Image>(target, "icon").FillOrigin, Names(target.Transform.Find("label")!.SceneObject)));

        var children = target.Children().ToArray();
        // Applying again must find the children made before. The comparison is between the objects
        // themselves, so rebuilding them under the same names would fail.
        applier.Apply();
        Step();
        Assert.Equal(children, target.Children());
    }

    [Fact]
    public void Children_are_not_created_where_the_source_forbids_it()
    {
        var source = Source("Source", """
            <Object name="source" with="TemplateSettingsProvider">
              <TemplateSettingsProvider.Settings CanCreateSceneObject="false"/>
              <Object name="own"><Object name="new"/></Object>
              <Object name="missing" with="TemplateSettingsProvider"><Object name="below"/></Object>
            </Object>
            """);
        var target = Target(Dressed);
        Dress(target, source);
        // The ban on the source's root also holds further down, so new is not made below own. The
        // child missing has a provider of its own that forbids nothing, so it is created.
        Assert.Equal(("own missing", ""), (Names(target), Names(target.Transform.Find("own")!.SceneObject)));
    }

    [Fact]
    public void What_a_pattern_no_longer_produces_goes()
    {
        Write("Both", """<Object><Object name="frame"/></Object>""");
        Write("Day", """<Image id="day" with="ImageStyle" ImageStyle.Source="#day"><Object name="sun"/></Image>""");
        Write("Night", """<Object><Object name="moon"/></Object>""");
        var source = Source("Source", """
            <Object with="SubImprexSettings" SubImprexSettings.IntersectionImprexSources="Both" SubImprexSettings.PrimaryImprexSources="Day" SubImprexSettings.SecondaryImprexSources="Night"/>
            """);
        var target = Target(Dressed);
        var applier = Dress(target, source);
        // Both belongs to either pattern, so frame has to stay throughout. The sun and the Image
        // come from Day alone and must go when Night takes over.
        Assert.Equal(("own frame sun", true), (Names(target), target.GetComponent<Image>() is not null));

        applier.SwitchPattern(ImprexPattern.Secondary);
        Assert.Equal(("own frame moon", false), (Names(target), target.GetComponent<Image>() is not null));

        // No step passes between these switches. A removal left over from an earlier one would be
        // carried out in Step and hit what the last switch brought back.
        applier.SwitchPattern(ImprexPattern.Primary);
        applier.SwitchPattern(ImprexPattern.Secondary);
        applier.SwitchPattern(ImprexPattern.Primary);
        Step();
        Assert.Equal(("own frame sun", true), (Names(target), target.GetComponent<Image>() is not null));

        // Remove takes the applier itself off the target, besides what it had created.
        applier.Remove();
        Step();
        Assert.Equal(("own", false, false), (Names(target), target.GetComponent<Image>() is not null, target.GetComponent<ImprexApplier>() is not null));
    }

    [Fact]
    public void A_slot_takes_its_content_along()
    {
        Write("Wide", """<Object><Object name="body" with="ContentMarker"/></Object>""");
        Write("Narrow", """<Object><Object name="frame"><Object name="sheet" with="ContentMarker"/></Object></Object>""");
        var source = Source("Source", """<Object with="SubImprexSettings" SubImprexSettings.PrimaryImprexSources="Wide" SubImprexSettings.SecondaryImprexSources="Narrow"/>""");
        var target = Target(Dressed);
        var applier = Dress(target, source);
        var slot = applier.Contents.Single().ContentInstance!;
        // The content hangs below the slot and belongs to no source, so it would be lost if the
        // switch replaced the slot.
        new SceneObject("content").Transform.SetParent(slot.Transform);

        applier.SwitchPattern(ImprexPattern.Secondary);
        Step();
        // The slot moves as the same object: it now sits below frame, where Narrow has sheet, but
        // is still called body and holds its content.
        Assert.Same(slot, applier.Contents.Single().ContentInstance);
        Assert.Equal(("own frame", "body", "content"), (Names(target), Names(target.Transform.Find("frame")!.SceneObject), Names(slot)));
    }

    [Fact]
    public void A_second_slot_of_a_kind_is_reported()
    {
        // Neither marker is given an identifier, so both end up as MainContent and a switch
        // couldn't tell which content belongs where.
        Dress(Target(Dressed), Source("Source", """<Object><Object name="a" with="ContentMarker"/><Object name="b" with="ContentMarker"/></Object>"""));
        Assert.Equal(["Imprex source has duplicated content identifier [MainContent].\r\nThis causes fail to take over content."], Messages);
    }

    [Fact]
    public void Appliers_further_down_get_the_sources_of_the_pattern()
    {
        Write("One", """<Object><Object name="one"/></Object>""");
        Write("Two", """<Object><Object name="two"/></Object>""");
        var source = Source("Source", """
            <Object><Object name="inner" with="SubImprexSettings" SubImprexSettings.PrimaryImprexSources="One" SubImprexSettings.SecondaryImprexSources="Two"/></Object>
            """);
        var byHand = Source("Hand", """<Object><Object name="hand"/></Object>""");
        var target = Target("""<Object with="ImprexApplier"><Object name="inner" with="ImprexApplier"/></Object>""");
        var inner = target.Transform.Find("inner")!.SceneObject;
        // Sources set by hand come before those handed down, hence "hand one".
        inner.GetComponent<ImprexApplier>()!.ImprexSources = [byHand];

        var applier = Dress(target, source);
        Assert.Equal("hand one", Names(inner));
        applier.SwitchPattern(ImprexPattern.Secondary);
        Assert.Equal("hand two", Names(inner));
        applier.Remove();
        Assert.Equal("hand", Names(inner));
        // The outer applier takes back only what it handed down. The list set by hand must be the
        // same as before.
        Assert.Equal([byHand], inner.GetComponent<ImprexApplier>()!.ImprexSources!);
    }

    [Fact]
    public void A_switch_shows_whether_it_is_on()
    {
        var target = Target("""<Button with="ImprexizedToggle, ImprexApplier"/>""");
        var (toggle, applier) = (Get<ImprexizedToggle>(target), Get<ImprexApplier>(target));
        // On is shown by the secondary pattern and off by the primary one.
        toggle.Initialize(true);
        Assert.Equal(ImprexPattern.Secondary, applier.CurrentImprexPattern);
        Get<Button>(target).OnClick.Invoke();
        Assert.Equal((false, ImprexPattern.Primary), (toggle.Selected.Value, applier.CurrentImprexPattern));
        // A value set from code has to count as the present state, so that the next click turns it
        // off.
        toggle.Selected.Value = true;
        Loop.Step(0.4f);
        Get<Button>(target).OnClick.Invoke();
        Assert.Equal((false, ImprexPattern.Primary), (toggle.Selected.Value, applier.CurrentImprexPattern));
    }

    /// <summary>Gives the target's applier a source and lets it start.</summary>
    private static ImprexApplier Dress(SceneObject target, SceneObject source)
    {
        // The target must already carry an ImprexApplier, as the exclamation mark checks nothing
        // and the next line would throw on null. Step runs before the return, so callers can check
        // the outcome at once.
        var applier = target.GetComponent<ImprexApplier>()!;
        applier.ImprexSources = [source];
        Step();
        return applier;
    }
}
