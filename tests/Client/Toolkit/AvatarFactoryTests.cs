using Client.Tests.Data;
using Solvane.Quorin;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;

namespace Client.Tests.Toolkit;

public sealed class AvatarFactoryTests : LoadedGame
{
    private static readonly Vector3 Aside = new(-1000, -1000, 0);

    private readonly AvatarFactory factory = StartAnew();

    [Fact]
    public void Figures_are_lent_under_a_key_and_come_back_together()
    {
        factory.CreateAvatarCache(2).Await();
        var stage = new SceneObject("stage");
        var lent = Enumerable.Range(0, 3).Select(_ => factory.CreateAvatar("Lobby", false, new(1, 2, 0), SortingLayer.PopupUI).Await()).ToArray();
        Assert.Equal(3, lent.Distinct().Count());
        Assert.All(lent, static figure => Assert.True(figure.SceneObject.ActiveInHierarchy));
        Assert.Equal(((int)SortingLayer.PopupUI, new Vector3(1, 2, 0)), (lent[2].SortingLayerID, lent[2].Transform.Position));
        lent[0].Transform.SetParent(stage.Transform);
        lent[0].SetScale(3);

        factory.CollectToPool("Lobby").Await();
        factory.CollectToPool("Lobby").Await();
        Assert.All(lent, static figure => Assert.Equal(
            (false, Aside, 1f, (int)SortingLayer.Default),
            (figure.SceneObject.ActiveSelf, figure.Transform.Position, figure.Scale, figure.SortingLayerID)));
        Assert.Same(lent[1].Transform.Parent, lent[0].Transform.Parent);

        Assert.Equal(lent, Enumerable.Range(0, 3).Select(_ => factory.CreateAvatar("Deck", false).Await()));
        EngineObject.DestroyImmediate(lent[0].SceneObject);
        factory.CollectToPool("Deck").Await();
        EngineObject.DestroyImmediate(stage);
    }

    [Fact]
    public void A_figure_takes_no_taps_any_more_for_the_screen_that_has_given_it_back()
    {
        var figure = factory.CreateAvatar("Lobby", false).Await();
        figure.SpineInstance!.GetOrAddComponent<SpineFigureInputReceiver>();
        factory.CollectToPool("Lobby").Await();
        Assert.Null(figure.GetComponentInChildren<SpineFigureInputReceiver>(includeInactive: true));
    }

    [Fact]
    public void Figures_that_are_being_built_are_waited_for_and_not_built_again()
    {
        factory.CreateAvatarCache(2).Subscribe();
        factory.CreateAvatarCache(3).Await();
        Assert.Equal(3, SceneManager.FindObject("AvatarFactory")!.Transform.ChildCount);
    }

    [Fact]
    public void A_figure_that_nobody_waits_for_any_more_goes()
    {
        var root = SceneManager.FindObject("AvatarFactory")!.Transform;
        var order = factory.CreateAvatar("Lobby", false).Subscribe();
        Loop.Step(1 / 30f);
        Assert.Equal(1, root.ChildCount);
        order.Dispose();
        Loop.Step(1 / 30f);
        Assert.Equal(0, root.ChildCount);
    }

    /// <summary>The figures that other tests have built go with the former factory.</summary>
    private static AvatarFactory StartAnew()
    {
        EngineObject.DestroyImmediate(SceneManager.FindObject("AvatarFactory"));
        return AvatarFactory.Instance;
    }
}
