/*
 * Checks components that pick a sprite, follow a size or pass on a sorting order. Each test sets
 * properties on a component and reads what it has done to its own or another object. Most effects
 * are expected at once; just the later change of a followed size needs a frame.
 */
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Quorin.Features.Utility;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class IconTests : ToolkitTest
{
    [Fact]
    public void A_job_wears_the_mark_of_its_mastery_or_none()
    {
        var job = Add<JobMasterSpriteSelector>("""
            <Panel with='JobMasterSpriteSelector' masterImage='#mark' jobMasterSprites='Icons/Star, Icons/Crown'>
              <ImageElement name='mark'/>
            </Panel>
            """);
        // Searches inactive objects too, because the mark is hidden until a level is set.
        var mark = job.GetComponentInChildren<ImageElement>(true)!;
        Assert.Equal(Visibility.Hidden, mark.Visibility.Value);
        // The level is the index into the list of sprites: 1 takes the second, the crown.
        job.JobMasterLevel = 1;
        Assert.Equal((Visibility.Visible, Resources.Load<Sprite>("Icons/Crown")), (mark.Visibility.Value, mark.Source!.Sprite));
    }

    [Theory]
    [InlineData(QuestBattleRewardCategory.Drop, null)]
    [InlineData(QuestBattleRewardCategory.Luck, "luck1")]
    [InlineData(QuestBattleRewardCategory.Host, "tag1")]
    [InlineData(QuestBattleRewardCategory.FirstClearSupport, "tag3")]
    [InlineData(QuestBattleRewardCategory.ChainThreeStars, "chain2")]
    public void Rewards_say_what_they_are_for(QuestBattleRewardCategory category, string? expected)
    {
        var selector = Add<QuestResultSpriteSelector>("<Panel with='QuestResultSpriteSelector'/>");
        (selector.RewardTagSprites, selector.LuckBonusTagSprites, selector.ChainBonusTagSprites) = (Make("tag", 4), Make("luck", 2), Make("chain", 3));
        // The name shows both the list and the index of the choice: Host takes tag1, the second
        // reward tag, and ChainThreeStars takes chain2 from the chain list. Drop has no tag, and
        // the null goes through to the comparison.
        Assert.Equal(expected, selector.GetRewardCategoryTagSprite(category, 1)?.Name);

        static Sprite[] Make(string name, int count) =>
            [.. Enumerable.Range(0, count).Select(index => new Sprite(new Texture(4, 4), new(0, 0, 4, 4), new(0.5f)) { Name = $"{name}{index}" })];
    }

    [Fact]
    public void A_rectangle_follows_the_size_of_another()
    {
        var follower = Add<ElementSizeFiter>("<Image with='ElementSizeFiter'/>");
        // Without a target the rectangle has no size.
        Assert.Equal(Vector2.Zero, follower.RectTransform.Rect.Size);
        var target = (RectTransform)new SceneObject("target", typeof(RectTransform)).Transform;
        target.SizeDelta = new(120, 40);
        follower.Target = target;
        // Setting the target takes over its size straight away, with no frame between.
        Assert.Equal(new(120, 40), follower.RectTransform.Rect.Size);
        target.SizeDelta = new(60, 40);
        // Here the target itself changes and no setter of the follower is called, so the follower
        // needs a frame to notice.
        Steps(1);
        Assert.Equal(60, follower.PreferredWidth);
    }

    [Fact]
    public void A_sorting_layer_reaches_the_renderers_right_below_if_it_shall()
    {
        var setter = new SceneObject("figure", typeof(MeshRenderer)).AddComponent<SortingLayerSetter>();
        var child = new SceneObject("child").AddComponent<MeshRenderer>();
        child.Transform.SetParent(setter.Transform);
        setter.SortingOrder = 3;
        // The child is already attached but keeps 0, since children are left out unless asked for.
        Assert.Equal((3, 0), (setter.GetComponent<MeshRenderer>()!.SortingOrder, child.SortingOrder));
        setter.ApplyChildObjects = true;
        // The order is set again after the flag, and it is this call that must reach the child.
        setter.SortingOrder = 4;
        Assert.Equal(4, child.SortingOrder);
    }
}
