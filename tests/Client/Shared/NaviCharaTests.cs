using Client.Tests.Data;
using Client.Tests.Navigation;
using Gallery;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.NaviChara;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;
using Solvane.Share.Responses.NaviChara;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class NaviCharaTests : GameSceneTest
{
    private static readonly NaviCharaCampMessageMasterResponse[] Lines =
    [
        Line(1, NaviCharaCampMessageType.Transition, "歡迎！"),
        Line(2, NaviCharaCampMessageType.Time, "慢慢看。", times: 3),
        Line(3, NaviCharaCampMessageType.Time, "天氣真好。", times: 2),
        Line(4, NaviCharaCampMessageType.Time, "我睏了。", priority: 2),
    ];

    private readonly NaviCharaCamp camp = ApplicationContext.Current.NaviCharaCamp = new();

    private readonly ContentLoader loader = new();

    public NaviCharaTests()
    {
        NaviCharaCampMessageMasterCache.Table.Register(Lines);
        AssetLoader.AddHandler(loader);
    }

    private string? Said => camp.CurrentMessage.Value;

    public override void Dispose()
    {
        AssetLoader.RemoveHandler(loader);
        base.Dispose();
        LoadedGame.RegisterMaster();
    }

    [Theory]
    [InlineData(null, "歡迎！", "今天有新貨。")]
    [InlineData(true, "歡迎！", "今天有新貨。")]
    [InlineData(false, null, null)]
    public void A_screen_decides_whether_there_is_a_greeting(bool? greets, string? greeting, string? more)
    {
        Set(greets, NaviCharaCampMessage.CreateAdditionalMessage("今天有新貨。", 0, 1));
        Assert.Equal(greeting, camp.EnterNaviCharaCampMessages.SingleOrDefault()?.MessageText);
        Assert.Equal(more, camp.SampleEnterAdditionalNaviCharaCampMessage()?.MessageText);
        Assert.Equal(3, camp.WaitNaviCharaCampMessages.Length);
    }

    [Fact]
    public void What_was_said_least_comes_next_and_nothing_twice_in_a_row()
    {
        Set(null);
        Assert.Equal([2, 3, 2, 3, 2, 4, null], Enumerable.Range(0, 7).Select(_ =>
        {
            var next = camp.SampleWaitNaviCharaCampMessage();
            next?.DecrementTimes();
            return next?.MessageId;
        }));
    }

    [Fact]
    public void The_character_greets_then_talks_from_time_to_time()
    {
        var bubble = Enter();
        Set(null, NaviCharaCampMessage.CreateAdditionalMessage("今天有新貨。", 0, 1));
        StepUntil(() => Said == "歡迎！");
        Assert.Equal(Visibility.Visible, bubble.Element.Visibility.Value);
        StepUntil(() => Said == "今天有新貨。");
        Play(1.5f);
        Assert.Equal("今天有新貨。", Said);
        StepUntil(() => Said == "慢慢看。");
        StepUntil(() => !bubble.IsMessagePlaying);
        Assert.Equal(1, bubble.Transform.LocalScale.X);

        Set(false);
        Assert.Equal(0, bubble.Transform.LocalScale.X);
    }

    [Fact]
    public void Who_returns_is_not_greeted_again()
    {
        Enter();
        Finish(Service.NavigateAsync(new Args("Start")));
        Set(null);
        Finish(Service.NavigateBackAsync());
        StepUntil(() => Said is not null);
        Assert.Equal("慢慢看。", Said);
    }

    [Theory]
    [InlineData(2, 50)]
    [InlineData(0, 1)]
    public void The_mouth_stops_a_little_before_the_voice(float seconds, int frames)
    {
        Enter();
        var figure = SceneManager.FindAll<NaviCharaFigure>().Single();
        var mouth = figure.GetComponent<SkeletonAnimation>()!.Skeleton!.FindSlot("mouth_emotion")!;
        figure.StartTalkAnimation(1);
        figure.StartTalkAnimation(seconds);
        var shown = new List<string>();
        for (; mouth.Attachment is { } shape; Loop.Step(1 / 30f))
        {
            shown.Add(shape.Name);
        }

        Assert.Equal(frames, shown.Count);
        Assert.Equal(Math.Min(frames, 3), shown.Distinct().Count());
    }

    private static NaviCharaCampMessageMasterResponse Line(int id, NaviCharaCampMessageType type, string text, int times = 1, int priority = 1) => new()
    {
        NaviCharaCampMessageCategory = NaviCharaCampMessageCategory.ShopTop,
        MessageId = id,
        NaviCharaCampMessageType = type,
        Priority = priority,
        WaitSecond = 2,
        Times = times,
        MessageText = text,
    };

    private void Set(bool? greets, params NaviCharaCampMessage[] more) =>
        camp.SetNaviCharaCampMessages(NaviCharaCampMessageCategory.ShopTop, more, ignoreIsLeaved: false, greets);

    private NaviCharaCampMessagePanelPresenter Enter()
    {
        Begin();
        Finish(Service.NavigateAsync(new NaviCharaCampSceneArgs((int)NaviCharaFigureId.Shop)));
        StepUntil(static () => Service.CurrentScene.Value is NaviCharaCampScene);
        return ((NaviCharaCampScene)Service.CurrentScene.Value!).NaviCharaCampMessagePanelPresenter;
    }
}
