using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class AnimationTests : ToolkitTest
{
    private const string Settings = "OverrideDefaultSettings='true' Duration='0.2' SkipFirstFrame='false'";

    public static TheoryData<string> Named => [.. Resources.Folder.PathsFor(typeof(SceneObject))
        .Where(static path => path.StartsWith("Prefabs/Animations/", StringComparison.Ordinal)).Select(static path => path["Prefabs/Animations/".Length..])];

    [Theory]
    [MemberData(nameof(Named))]
    public void Every_named_animation_plays_on_a_list(string name)
    {
        var list = AddList(3);
        var ends = CampAnimationHelper.GetAnimations(name).Select(animation => animation.Play(list).Record()).ToArray();
        Assert.NotEmpty(ends);
        Steps(30);
        Assert.All(ends, static end => Assert.Equal("() end", end.ToString()));
    }

    [Theory]
    [InlineData("EnlargeAnimation Orientation='Vertical'", 1, 0, 1, 1)]
    [InlineData("EnlargeAnimation Orientation='Horizontal' From='0.5' To='2'", 0.5f, 1, 2, 1)]
    [InlineData("ReduceAnimation From='NaN' To='NaN'", 1, 1, 0, 0)]
    public void Elements_grow_and_shrink(string animation, float fromX, float fromY, float toX, float toY)
    {
        var item = AddList(1).InternalChildren[0];
        AddAnimation($"<{animation} {Settings}/>").Play(item).Subscribe();
        Steps(1, 0);
        Assert.Equal(new(fromX, fromY, 1), item.Transform.LocalScale);
        Steps(10);
        Assert.Equal(new(toX, toY, 1), item.Transform.LocalScale);
    }

    [Fact]
    public void Items_come_in_one_after_another_and_end_in_their_places()
    {
        var list = AddList(4);
        var places = PlacesIn(list);
        var isOver = false;
        AddAnimation($"<CollectionSequencyInAnimation Direction='RightToLeft' {Settings} DelayPerOrder='0.1'/>").Play(list).Subscribe(_ => isOver = true);
        Steps(1);
        Assert.All(PlacesIn(list), x => Assert.True(x > 640));

        Steps(8);
        var now = PlacesIn(list);
        Assert.Equal(places[0], now[0]);
        Assert.InRange(now[1], places[1], 640);
        Assert.True(now[2] < now[3]);
        Assert.False(isOver);

        Steps(10);
        Assert.True(isOver);
        Assert.Equal(places, PlacesIn(list));
    }

    [Fact]
    public void Items_that_alternate_come_from_both_sides_at_once()
    {
        var list = AddList(3);
        AddAnimation($"<CollectionAlternatenessInAnimation Direction='RightToLeft' {Settings}/>").Play(list).Subscribe();
        Steps(1, 0);
        Assert.Equal([true, false, true], PlacesIn(list).Select(static x => x < 0));
    }

    [Fact]
    public void Items_out_of_view_stay_where_they_are()
    {
        var list = AddList(40);
        var places = PlacesIn(list);
        AddAnimation($"<CollectionSequencyInAnimation Direction='RightToLeft' {Settings}/>").Play(list).Subscribe();
        Steps(1, 0);
        var moved = PlacesIn(list).Zip(places).Count(static pair => pair.First != pair.Second);
        Assert.Equal((int)Math.Ceiling(1136f / 50), moved);
    }

    [Fact]
    public void New_items_stay_hidden_until_they_have_places_to_come_in_to()
    {
        var list = AddList(2);
        var animation = list.SceneObject.AddComponent<CollectionSequencyInAnimation>();
        var isOver = false;
        animation.PlayAfterNextFrame().Subscribe(_ => isOver = true);
        Assert.All(list.InternalChildren, static item => Assert.False(item.SceneObject.ActiveSelf));
        Steps(1);
        Assert.All(list.InternalChildren, static item => Assert.True(item.SceneObject.ActiveSelf));
        Steps(30);
        Assert.True(isOver);
    }

    private static float[] PlacesIn(PanelBase list) => [.. list.InternalChildren.Select(static item => PlaceOf(item).X)];

    private CampAnimationBase AddAnimation(string text) => Template(text).GetComponent<CampAnimationBase>()!;

    private StackPanel AddList(int count) => Add<StackPanel>(
        $"<StackPanel>{string.Concat(Enumerable.Repeat("<Panel Width='100' Height='50'/>", count))}</StackPanel>");
}
