/*
 * Holds paid and free jewels apart and derives their total, which follows either one.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>The currency that players buy or are given.</summary>
public sealed class UserJewel
{
    public UserJewel(JewelResponse response)
    {
        PayJewel = new(response.PayJewel);
        FreeJewel = new(response.FreeJewel);
        TotalJewel = PayJewel.CombineLatest(FreeJewel, (pay, free) => pay + free).ToReadOnlyReactiveProperty();
    }

    public ReactiveProperty<int> PayJewel { get; }

    public ReactiveProperty<int> FreeJewel { get; }

    public ReadOnlyReactiveProperty<int> TotalJewel { get; }

    public void UpdateByResponse(JewelResponse? response)
    {
        // A null response sets both to 0. The total follows each assignment: from 100 and 50 to 80
        // and 70, it passes through 130.
        PayJewel.Value = response?.PayJewel ?? 0;
        FreeJewel.Value = response?.FreeJewel ?? 0;
    }
}
