using Grpc.Core;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Guild;
using Talmet.Core;

namespace Client.Tests.Server;

public sealed class ErrorHandlingTests : IClassFixture<StandInServer>, IDisposable
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    /// <summary>
    /// Static, so the terms are loaded once, before the first test of the class.
    /// </summary>
    static ErrorHandlingTests() => TermCache.Instance.Load();

    /// <summary>Closes the message that a test has left open; another one wouldn't show.</summary>
    public void Dispose() => navigation.Answer.OnNext(true);

    /// <summary>
    /// The expected scenes are joined by spaces in the order of asking: "TitleWithMenu
    /// OkCancelPopUp" is the title first and then the popup over it.
    /// </summary>
    [Theory]
    [InlineData(StatusCode.Cancelled, "OkCancelPopUp")]
    [InlineData(StatusCode.ResourceExhausted, "OkCancelPopUp")]
    [InlineData(StatusCode.DataLoss, "OkCancelPopUp")]
    [InlineData(StatusCode.Unavailable, "OkCancelPopUp")]
    [InlineData(StatusCode.Unknown, "OkCancelPopUp")]
    [InlineData((StatusCode)SolvaneStatusCode.NewClientReleased, "UpdateAppPopup")]
    [InlineData((StatusCode)SolvaneStatusCode.AuthenticationFailed, "TitleWithMenu OkCancelPopUp")]
    [InlineData((StatusCode)SolvaneStatusCode.BlacklistDetected, "OkCancelPopUp")]
    [InlineData((StatusCode)SolvaneStatusCode.LostAuthentication, "TitleWithMenu UnauthenticatedErrorPopup")]
    public void Failures_for_the_whole_game_take_the_player_away_and_the_caller_hears_nothing(StatusCode status, string scenes)
    {
        // Finish can't be used on this recording, because it is meant to stay empty. The test
        // waits for the scenes instead.
        var heard = Call(new(), _ => throw new RpcException(new(status, "")));

        Assert.True(Player.Play(() => navigation.Names == scenes), navigation.Names);
        // Runs on for a moment, so that a late word to the caller would still be caught by the
        // next check.
        Player.Play(0.1f);
        Assert.Equal("", heard.ToString());
    }

    /// <summary>
    /// None of these carries a message record. PreventDoubleSubmit then ends the call quietly,
    /// while the others reach the caller as the exception, even ErrorMessageResponse.
    /// </summary>
    [Theory]
    [InlineData(SolvaneStatusCode.PreventDoubleSubmit, "end")]
    [InlineData(SolvaneStatusCode.BattleError, "RpcException")]
    [InlineData(SolvaneStatusCode.CutomeError, "RpcException")]
    [InlineData(SolvaneStatusCode.ForceReturnToTitle, "RpcException")]
    [InlineData(SolvaneStatusCode.ErrorMessageResponse, "RpcException")]
    public void Failures_without_a_word_from_the_server_are_the_callers_business(SolvaneStatusCode status, string expected)
    {
        // The game's own codes travel as numbers in gRPC's StatusCode, hence the cast.
        var heard = Call(new(), _ => throw new RpcException(new((StatusCode)status, "")));

        Finish(heard);
        Assert.Equal(expected, heard.ToString());
        Assert.Empty(navigation.Visited);
    }

    [Fact]
    public void A_message_of_the_server_is_shown_and_ends_the_call()
    {
        // Here the refusal carries a record, and that makes the difference from a bare
        // ErrorMessageResponse status: a popup appears and the caller hears only the end.
        var heard = Call(new(), _ => throw Refusal(new ErrorMessageResponse { Title = "燈會", Message = "今晚不開放" }));

        Finish(heard);
        Assert.Equal("end", heard.ToString());
        var popup = Assert.IsType<OkCancelPopUpSceneArgs>(Assert.Single(navigation.Visited));
        Assert.Equal(("燈會", "今晚不開放"), (popup.Title, popup.Body));
    }

    [Fact]
    public void A_screen_that_shows_messages_itself_gets_them()
    {
        var (message, errors) = ("", new List<string>());
        using var log = ObservableLogger.Listener.Where(static entry => entry.LogType == LogType.Error).Subscribe(entry => errors.Add(entry.Message));
        StandInServer.Answer = _ => throw Refusal(new ErrorMessageResponse { Message = "今晚不開放" });
        // With false the client leaves the popup to the caller's handlers. They are chosen by the
        // type of the record, so the guild handler must stay silent, or "guild" would turn up in
        // the message.
        var heard = new SolvaneClient(handleErrorMessageResponse: false).General.GetMasterInitialDataHashAsync()
            .HandleErrorResponse((GuildErrorMessageResponse _) => message += "guild")
            .HandleErrorResponse((ErrorMessageResponse record) => message += record.Message)
            .Record();

        Finish(heard);
        Assert.Equal("end 今晚不開放", $"{heard} {message}");
        Assert.Empty(errors);
        Assert.Empty(navigation.Visited);
    }

    [Theory]
    [InlineData(SolvaneStatusCode.NewClientReleased, "UpdateAppPopup")]
    [InlineData(SolvaneStatusCode.LostAuthentication, "TitleWithMenu UnauthenticatedErrorPopup")]
    public void Calls_that_fail_together_for_one_reason_take_the_player_away_once(SolvaneStatusCode reason, string scenes)
    {
        // Both failures come before the popup is answered, so the second must not add any scenes.
        Fail();
        Fail();
        Assert.Equal(scenes, navigation.Names);

        // Answering the popup ends the episode. The next failure counts as a new one and leads the
        // player away again, so the scenes appear twice.
        navigation.Answer.OnNext(Unit.Default);
        Fail();
        Assert.Equal($"{scenes} {scenes}", navigation.Names);

        void Fail()
        {
            Call(new(), _ => throw new RpcException(new((StatusCode)reason, "")));
            // Waits until no call is in flight, then half a second more for the navigation that
            // may follow.
            Assert.True(Player.Play(() => InFlight.Count == 0));
            Player.Play(0.5f);
        }
    }

    [Fact]
    public void Replies_set_the_clock()
    {
        // A date far from the present, so the clock can match only if it took the trailer.
        // ToBinary carries the kind along with the ticks.
        var serverTime = new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        Finish(Call(new(), context =>
        {
            context.ResponseTrailers.Add("x-servertime", $"{serverTime.ToBinary()}");
            return "";
        }));

        Player.Play(1);
        // After playing for 1 second the clock must be at least that much further. The upper bound
        // of 5 leaves room for a slow machine.
        Assert.InRange(SystemClock.Now, serverTime.AddSeconds(1), serverTime.AddSeconds(5));
        // The clock is shared, so it goes back to the present for later tests.
        SystemClock.SetServerTime(DateTime.Now, Time.RealtimeSinceStartup);
    }

    [Fact]
    public void A_server_that_is_about_to_go_answers_and_gets_a_new_connection()
    {
        var before = Service2Channel.ConnectionId;
        var heard = Call(new(), context =>
        {
            // The trailer comes with a normal reply. The caller must still get that reply whole,
            // and the connection is replaced besides.
            context.ResponseTrailers.Add("x-draining", "1");
            return "reply";
        });

        Finish(heard);
        Assert.Equal("reply end", heard.ToString());
        // The new connection may come later than the reply, so the test waits for it.
        Assert.True(Player.Play(() => Service2Channel.ConnectionId != before));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void What_is_handed_over_late_is_taken_in_for_the_same_player_only(bool isAnother, int expected)
    {
        var (replies, taken) = (new Subject<Unit>(), 0);
        // The subscription is disposed at once, as if the caller had left before the reply.
        // EvenIfLeft still lets the Do step run, so taken becomes 1, unless another player has
        // been welcomed meanwhile.
        replies.Do(_ => taken++).EvenIfLeft().Subscribe().Dispose();
        if (isAnother)
        {
            ApplicationContext.Current.WelcomePlayer();
        }

        replies.OnNext(Unit.Default);
        Assert.Equal(expected, taken);
    }

    private static Recording<string> Call(SolvaneClient client, Func<ServerCallContext, string> answer)
    {
        // The answer is static and read when the request arrives, so it must be set before the
        // call is made.
        StandInServer.Answer = answer;
        return client.General.GetMasterInitialDataHashAsync().Record();
    }

    private static void Finish(Recording<string> heard) => Assert.True(Player.Play(() => heard.ToString().Length > 0), "The call never ended.");

    /// <summary>
    /// An ErrorMessageResponse goes out under the status of that name, any other record as
    /// CutomeError.
    /// </summary>
    private static RpcException Refusal<T>(T record) => ErrorTrailer.Refuse(
        record is ErrorMessageResponse ? SolvaneStatusCode.ErrorMessageResponse : SolvaneStatusCode.CutomeError, record);
}
