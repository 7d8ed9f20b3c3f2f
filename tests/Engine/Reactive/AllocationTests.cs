/*
 * Sets up streams of several kinds and a tween, then steps the loop a hundred times and requires
 * that the garbage measured over those frames is zero. Subscribing and adding the tween come
 * before the measured delegate, so only running them counts, not setting them up.
 */
namespace Engine.Tests;

public sealed class AllocationTests : IDisposable
{
    private readonly SceneObject item = new("item");
    private readonly CompositeDisposable subscriptions = [];

    public void Dispose()
    {
        subscriptions.Dispose();
        EngineObject.DestroyImmediate(item);
    }

    [Fact]
    public void A_frame_with_streams_and_tweens_allocates_nothing()
    {
        var (value, sum) = (0, 0L);
        subscriptions.Add(Observable.EveryUpdate().Subscribe(tick => sum += tick));
        subscriptions.Add(Observable.EveryChange(() => value / 4).Subscribe(change => sum += change));
        subscriptions.Add(item.UpdateAsObservable().Subscribe(_ => value++));
        subscriptions.Add(Observable.Timer(1e6).Subscribe());
        var property = new ReactiveProperty<int>();
        subscriptions.Add(property.Subscribe(change => sum += change));
        subscriptions.Add(property.Subscribe(change => sum -= change));
        LocalXTween.Add(item, 1e6f, 5);

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                property.Value = i;
                Loop.Step(0.01f);
            }
        }));
        // Proves that the streams ran. The two property observers cancel out, so the sum comes
        // from the ticks and from value / 4.
        Assert.NotEqual(0, sum);
    }
}
