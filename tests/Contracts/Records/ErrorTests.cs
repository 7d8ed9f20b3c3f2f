/*
 * Checks both ends of an error: a battle status selects the exception class that carries it, and a
 * serialized description is found again in the trailers of an RpcException.
 */
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;

namespace Contracts.Tests.Records;

public class ErrorTests
{
    /// <summary>
    /// Status 0 has a class of its own, while 1 and 7 share the general one; IsType accepts no
    /// subclass.
    /// </summary>
    [Theory]
    [InlineData(0, typeof(FieldNotFoundException))]
    [InlineData(1, typeof(BattleStatusException))]
    [InlineData(7, typeof(BattleStatusException))]
    public void A_battle_error_becomes_the_exception_of_its_status(int status, Type expected)
    {
        var cause = new InvalidOperationException();
        var error = BattleStatusExceptionHelpr.Create(new((BattleStatus)status) { Message = "m" }, cause);
        Assert.IsType(expected, error);
        Assert.Equal((SolvaneStatusCode.BattleError, (BattleStatus)status, "m", cause), (error.StatusCode, error.BattleStatus, error.Message, error.InnerException));
        Assert.Equal((BattleStatus)status, Assert.IsType<BattleStatusExceptionInfo>(error.ExceptionInfo).StatusType);
        Assert.Throws<ArgumentNullException>("exceptionInfo", () => BattleStatusExceptionHelpr.Create(null!, null));
    }

    [Fact]
    public void A_description_is_found_in_any_letter_case()
    {
        // The key is upper-cased except for `-bin`, the suffix that gRPC metadata requires for
        // byte values.
        var trailers = new Metadata { { SolvaneStatusException.CustomErrorHeaderKey.ToUpperInvariant().Replace("-BIN", "-bin"), Payload.Serialize(new ErrorMessageResponse { Title = "t" }) } };
        Assert.Equal("t", new RpcException(new Status((StatusCode)555, ""), trailers).ReadErrorInfo<ErrorMessageResponse>()?.Title);
        // Without trailers the result is null, not an exception.
        Assert.Null(new RpcException(new Status((StatusCode)555, "")).ReadErrorInfo<ErrorMessageResponse>());
    }
}
