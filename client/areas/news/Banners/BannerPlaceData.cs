using Solvane.Share.Responses.Home;

namespace Assets.Scripts.Areas.Shared.Scripts;

/// <summary>A banner with its picture.</summary>
public sealed record BannerPlaceData(BannerResponse Response, Texture Texture);
