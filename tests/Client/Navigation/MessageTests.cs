using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

/// <summary>Whatever comes at the same time, a message is seen and can be answered.</summary>
public sealed class MessageTests : GameSceneTest
{
    private static OkCancelPopUpScene Message => (OkCancelPopUpScene)Service.CurrentScene.Value!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_popup_waits_until_the_message_that_came_before_it_has_been_read(bool owesAnswer)
    {
        Write("Prompt", "", nameof(PromptPopup));
        Begin("Shop");
        if (owesAnswer)
        {
            Service.ShowPopupAsync(new PopupSceneArgsBase("Prompt"));
        }
        else
        {
            Service.NavigateAsync(new PopupSceneArgsBase("Prompt"), keepCurrentScene: true);
        }

        Play(1.5f);
        Assert.Equal("OkCancelPopUp PopupPresenter Start", Visible);
        Message.OkButton.OnClick.Invoke();
        Play(1);
        Assert.Equal("PopupPresenter Prompt Start", Visible);
        Service.NavigateAsync(new Args("Shop"));
        Play(1);
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void A_message_lies_over_everything_each_time()
    {
        Begin();
        for (var time = 0; time < 2; time++)
        {
            Refuse();
            Play(1);
            Assert.Same(CommonCamera.Instance.OverlapCamera, Message.Canvases.Single().WorldCamera);
            Message.OkButton.OnClick.Invoke();
            Play(1);
        }
    }

    [Fact]
    public void A_message_that_nobody_waits_for_makes_room_for_the_next()
    {
        Begin();
        Service.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: true);
        Play(1);
        Message.OkButton.OnClick.Invoke();
        Play(1);
        Refuse();
        Play(1);
        Assert.Equal("今晚不開放", Message.Body.Text);
    }

    internal static void Refuse() => Service.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: true).Subscribe();
}

/// <summary>Opens though the server has refused a part of it.</summary>
public sealed class PromptPopup : SolvanePopupSceneBase
{
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.Timer(0.1f).Do(static _ => MessageTests.Refuse()).SelectMany(static _ => Observable.Timer(0.5f)).ToUnit();

    protected override void InitializeCore()
    {
    }
}
