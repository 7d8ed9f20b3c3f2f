using Solvane.Quorin.Areas.Shared.Presenters;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Shared;

public sealed class GaugeAnimationTests : WidgetTest
{
    private readonly GaugeAnimationPresenter presenter;
    private readonly List<float> values = [];
    private int fullCount;

    public GaugeAnimationTests()
    {
        var gauge = Add<Gauge>("<Gauge/>");
        presenter = gauge.SceneObject.AddComponent<GaugeAnimationPresenter>();
        presenter.Gauge = gauge;
        presenter.Initialize(Unit.Default, SceneShared);
        gauge.Value.Skip(1).Subscribe(values.Add);
    }

    [Fact]
    public void A_level_is_gained_on_the_way()
    {
        Fill(40, 20, loops: 2, step: 3);
        Assert.Equal(26, values.Count);
        Assert.Equal([40.29f, 41.16f, 42.6f], values[..3].Select(static value => MathF.Round(value, 2)));
        Assert.Equal([98.59f, 2.72f], values[16..18].Select(static value => MathF.Round(value, 2)));
        Assert.Equal((20, 1), (values[^1], fullCount));
    }

    [Theory]
    [InlineData(30, 30, 1, 1, 0)]
    [InlineData(30, 30, 2, 50, 1)]
    [InlineData(90, 100, 1, 5, 1)]
    [InlineData(10, 11, 1, 1, 0)]
    [InlineData(0, 50, 4, 175, 3)]
    public void It_ends_where_it_shall_and_tells_each_time_that_it_is_full(int begin, int end, int loops, int steps, int full)
    {
        Fill(begin, end, loops, step: 2);
        Assert.Equal((steps, full, end), (values.Count, fullCount, values[^1]));
    }

    private void Fill(int begin, int end, int loops, int step)
    {
        presenter.AnimationArgs.Value = new()
        {
            BeginPercentage = begin,
            EndPercentage = end,
            LoopCount = loops,
            AdditionalValue = step,
            OnMaxGauge = () =>
            {
                fullCount++;
                return Observable.ReturnUnit();
            },
        };
        Steps(200);
    }
}
