/*
 * Runs the location streams against FakeService, which replaces the device with settable
 * properties and counts the calls of Start and Stop. A test subscribes, sets Now and Place,
 * advances Loop where the stream has to look at the service again, and compares what Record noted.
 * The two counters show whether the service is started once for its observers and stopped when the
 * last one leaves or the stream ends.
 */
namespace Foundation.Tests;

public sealed class LocationTests
{
    private readonly FakeService service = new();

    [Fact]
    public void Places_come_while_the_service_runs()
    {
        var heard = service.StarAsObservable().Select(place => place.Latitude).Record();
        // The service has been started, but no place is passed on before it is Running.
        service.Now = LocationServiceStatus.Initializing;
        Loop.Step(0.1f);
        Assert.Equal(("", 1), (heard.ToString(), service.Starts));

        service.Now = LocationServiceStatus.Running;
        service.Place = new(1, 0, 0, 0, 0, 0);
        Loop.Step(0.1f);
        // The place is unchanged in this step, so 1 is heard only once.
        Loop.Step(0.1f);
        service.Place = new(2, 0, 0, 0, 0, 0);
        Loop.Step(0.1f);
        service.Now = LocationServiceStatus.Stopped;
        Loop.Step(0.1f);
        Assert.Equal(("1 2 end", 1), (heard.ToString(), service.Stops));
    }

    [Fact]
    public void A_failure_ends_the_stream_and_the_service()
    {
        var heard = service.GetLocationInfoAsync().Record();
        service.Now = LocationServiceStatus.Failed;
        Loop.Step(0.1f);
        Assert.Equal(("LocationServiceStatusException", 1), (heard.ToString(), service.Stops));
    }

    [Fact]
    public void The_service_runs_once_until_the_last_observer_leaves()
    {
        service.Now = LocationServiceStatus.Running;
        var places = service.StarAsObservable();
        var (first, second) = (places.Record(), places.Record());
        first.Subscription.Dispose();
        Assert.Equal((1, 0), (service.Starts, service.Stops));
        second.Subscription.Dispose();
        Assert.Equal((1, 1), (service.Starts, service.Stops));
        // The service is Running already, so one place comes without a loop step and ends the
        // stream. That makes a second start and stop.
        Assert.EndsWith("end", service.GetLocationInfoAsync().Record().ToString());
        Assert.Equal((2, 2), (service.Starts, service.Stops));
    }

    [Fact]
    public void A_device_without_location_says_so() =>
        Assert.Equal("LocationServiceDisabledException", new LocationService().GetLocationInfoAsync().Record().ToString());

    private sealed class FakeService : LocationService
    {
        public LocationServiceStatus Now { get; set; }

        public LocationInfo Place { get; set; }

        public int Starts { get; private set; }

        public int Stops { get; private set; }

        public override bool IsEnabledByUser => true;

        public override LocationServiceStatus Status => Now;

        public override LocationInfo LastData => Place;

        public override void Start(float desiredAccuracy, float updateDistance) => Starts++;

        public override void Stop() => Stops++;
    }
}
