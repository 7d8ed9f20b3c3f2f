/*
 * Checks the strip of banners: turning, hiding, sizes, broken pictures and taps. Show or a test
 * fills the model, the presenter behind Place displays it, and Index finds the displayed texture
 * again among the model's banners. Time passes only through Steps, so a test must step before it
 * looks at something that scrolls or needs a layout.
 */
using Assets.Scripts.Areas.Shared.Scripts;
using Client.Tests.Data;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Home;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class BannerTests : WidgetTest
{
    private const float Wide = 600;

    private readonly BannersPlaceModel model = new("");

    private Texture? Shown => Place.BannerImage.Source!.Texture;

    /// <summary>
    /// Built at first use and then kept, so a test that needs only the model does without it. Tests
    /// write "_ = Place" to have it listening before the model is filled.
    /// </summary>
    private BannersPlacePresenter Place
    {
        get
        {
            if (field is null)
            {
                field = Use<BannersPlacePresenter>("BannersPlace");
                field.GetComponent<UIElement>()!.Width.Value = Length.FromAbsolute(Wide);
                (field.AutoScrollIntervalTime, field.ScrollDurationTime) = (5, 0.2f);
                // Gives the layout time to take up the width before the presenter begins.
                Steps(2);
                field.Initialize(model, SceneShared);
            }

            return field;
        }
    }

    [Fact]
    public void Banners_turn_by_themselves_and_by_hand_and_begin_again_after_the_last()
    {
        Show(3);
        Steps(8);
        // The entries are evaluated from left to right, each going on from the last. The timer
        // turns 0 to 1, the next button goes to 2 and then round to 0, and the back button goes
        // round to 2.
        int[] turned = [Index, Turn(() => Steps(151)), Turn(Place.NextScrollButton!.OnClick.Invoke), Turn(Place.NextScrollButton!.OnClick.Invoke), Turn(Place.BackScrollButton!.OnClick.Invoke)];
        Assert.Equal([0, 1, 2, 0, 2], turned);
        // Only the third icon is lit, matching the last index, 2.
        Assert.Equal([false, false, true], Place.PageIconParentTransform!.GetComponentsInChildren<ToggleSprite>().Select(static icon => icon.Enabled.Value));
    }

    [Fact]
    public void Banners_make_room_while_something_else_is_shown()
    {
        Show(2);
        var panel = Place.GetComponent<UIElement>()!;
        Place.DisableShowing.Value = true;
        Assert.Equal(Visibility.Collapsed, panel.Visibility.Value);
        Place.DisableShowing.Value = false;
        Assert.Equal(Visibility.Visible, panel.Visibility.Value);
        // An empty list hides the panel by itself, though DisableShowing is false again.
        Show(0);
        Assert.Equal(Visibility.Collapsed, panel.Visibility.Value);
    }

    /// <summary>
    /// The picture is 30 by 10 and the place 600 wide. Width scaling leaves the height at 10, and
    /// keeping the ratio gives 600 / 3 = 200.
    /// </summary>
    [Theory]
    [InlineData(BannerScaling.NoControlScaling, 30, 10)]
    [InlineData(BannerScaling.WidthScaling, Wide, 10)]
    [InlineData(BannerScaling.WidthScalingWithAspectRatio, Wide, Wide / 3)]
    public void A_banner_takes_its_size_from_picture_and_place(BannerScaling scaling, float width, float height)
    {
        Place.ScalingMode = scaling;
        Show(1);
        Steps(1);
        Assert.Equal(new Size(width, height), Place.GetComponent<UIElement>()!.RenderSize.Value);
    }

    [Fact]
    public void A_banner_without_a_sound_picture_keeps_its_place()
    {
        // Empty and unreadable bytes both become a texture 1 wide, so the list keeps its length
        // and order.
        model.Replace([new() { ImageBytes = [] }, new() { ImageBytes = [1, 2, 3] }, new() { ImageBytes = new Texture(30, 10).EncodePng() }]);
        Assert.Equal([1, 1, 30], model.BannerPlaceDatas.Value!.Select(static banner => banner.Texture.Width));
    }

    [Fact]
    public void A_banner_leads_nowhere_while_the_screen_is_busy()
    {
        using var server = new FakeServer();
        server.Answer("GetTargetUserNews", default(NewsInfoResponse));
        _ = Place;
        model.Replace([new() { ImageBytes = new Texture(30, 10).EncodePng(), LinkCategory = BannerLinkCategory.News, LinkParam = "1" }]);

        // The same tap is made twice with only this flag changed, so the single call at the end
        // shows that the flag held the first one back.
        SceneShared.CanUserInput.Value = false;
        Tap();
        Assert.Empty(server.Calls);

        SceneShared.CanUserInput.Value = true;
        Tap();
        Assert.Single(server.Calls);
    }

    /// <summary>
    /// Gives -1 when the texture shown belongs to none of the model's banners.
    /// </summary>
    private int Index => Array.FindIndex(model.BannerPlaceDatas.Value!, banner => banner.Texture == Shown);

    private void Tap()
    {
        // Down and up at the same spot make a tap and not a swipe.
        var finger = new PointerEventData(null);
        Place.SwipeInput.OnPointerDown(finger);
        Place.SwipeInput.OnPointerUp(finger);
    }

    private int Turn(Action turn)
    {
        turn();
        // Enough steps for the scroll of 0.2 to finish, so that Index sees the new banner.
        Steps(8);
        return Index;
    }

    private void Show(int count)
    {
        _ = Place;
        // Each banner decodes its own picture, so Index can tell them apart by texture although
        // they look alike.
        model.Replace([.. Enumerable.Range(0, count).Select(static _ => new BannerResponse { ImageBytes = new Texture(30, 10).EncodePng() })]);
    }
}
