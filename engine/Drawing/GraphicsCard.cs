using System.Buffers;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// The graphics card, while there is a surface to draw on. Everything that lives on it is made when first drawn
/// and made again for another card, so nothing else has to know when a surface opens or closes.
/// </summary>
internal sealed unsafe class GraphicsCard : IDisposable
{
    private readonly ConcurrentQueue<uint> forgottenTextures = new();
    private readonly Dictionary<(ShaderSource Source, ShaderKeywords Keywords), ShaderProgram> programs = [];

    /// <summary>Uses the card that the current thread's OpenGL context belongs to.</summary>
    public GraphicsCard(Func<string, nint> findFunction)
    {
        Gl = GL.GetApi(findFunction);
        Batcher = new(this);
        Current = this;
    }

    /// <summary>Null while there is no surface; drawing then does nothing.</summary>
    public static GraphicsCard? Current { get; private set; }

    public GL Gl { get; }

    /// <summary>Where cameras without a target texture draw.</summary>
    public Framebuffer Screen { get; set; }

    public Batcher Batcher { get; }

    public ShaderProgram ProgramOf(ShaderSource source, ShaderKeywords keywords)
    {
        ref var program = ref CollectionsMarshal.GetValueRefOrAddDefault(programs, (source, keywords), out _);
        return program ??= new(Gl, source, keywords);
    }

    /// <summary>Blackens what a window shows beside the game's picture.</summary>
    public void ClearAround()
    {
        if (Screen.X > 0 || Screen.Y > 0)
        {
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Screen.Handle);
            Gl.ColorMask(true, true, true, true);
            Gl.ClearColor(0, 0, 0, 1);
            Gl.Clear(ClearBufferMask.ColorBufferBit);
        }
    }

    public uint CreateTexture() => Gl.GenTexture();

    /// <summary>Lets go of a texture; any thread may ask for it.</summary>
    public void Forget(uint texture) => forgottenTextures.Enqueue(texture);

    /// <summary>Waits until everything is drawn.</summary>
    public void Finish() => Gl.Finish();

    public void DeleteForgotten()
    {
        while (forgottenTextures.TryDequeue(out var texture))
        {
            Gl.DeleteTexture(texture);
        }
    }

    /// <summary>Gives a texture its size; it is transparent then.</summary>
    public void AllocateEmpty(uint texture, int width, int height)
    {
        // Memory of its own goes back at once; a pooled array of this size would stay for good.
        var nothing = (Color32*)NativeMemory.AllocZeroed((nuint)width * (nuint)height, (nuint)sizeof(Color32));
        Allocate(texture, width, height, new(nothing, width * height));
        NativeMemory.Free(nothing);
        SetSampling(texture, FilterMode.Bilinear, WrapMode.Clamp);
    }

    /// <summary>Gives a texture its size and pixels.</summary>
    public void FillTexture(uint texture, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        var buffer = ArrayPool<Color32>.Shared.Rent(width * height);
        var premultiplied = buffer.AsSpan(0, width * height);
        for (var i = 0; i < pixels.Length; i++)
        {
            var pixel = pixels[i];
            premultiplied[i] = new(Multiply(pixel.R, pixel.A), Multiply(pixel.G, pixel.A), Multiply(pixel.B, pixel.A), pixel.A);
        }

        Allocate(texture, width, height, premultiplied);
        ArrayPool<Color32>.Shared.Return(buffer);
    }

    /// <summary>Gives a texture its size and pixels whose alpha is multiplied in.</summary>
    public void Allocate(uint texture, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        fixed (Color32* data = pixels)
        {
            Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
    }

    /// <summary>Replaces a part of a texture by pixels whose alpha is multiplied in.</summary>
    public void FillPart(uint texture, int x, int y, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        fixed (Color32* data = pixels)
        {
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
    }

    /// <summary>Adds smaller copies, so that the picture stays smooth where it is drawn small.</summary>
    public void AddSmallerCopies(uint texture)
    {
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        Gl.GenerateMipmap(TextureTarget.Texture2D);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapLinear);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, -0.6f);
    }

    /// <summary>Adds smaller copies to a texture that nobody sees: the driver prepares itself the first time, which can take a while.</summary>
    public void PrepareSmallerCopies()
    {
        var texture = CreateTexture();
        AllocateEmpty(texture, 200, 200);
        AddSmallerCopies(texture);
        Forget(texture);
    }

    public void SetSampling(uint texture, FilterMode filter, WrapMode wrap)
    {
        var nearness = (int)(filter == FilterMode.Point ? GLEnum.Nearest : GLEnum.Linear);
        var beyond = (int)(wrap == WrapMode.Clamp ? GLEnum.ClampToEdge : GLEnum.Repeat);
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, nearness);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, nearness);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, beyond);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, beyond);
    }

    /// <summary>What was drawn, the lowest row first, with straight alpha.</summary>
    public Color32[] Read(Framebuffer source)
    {
        var pixels = new Color32[source.Width * source.Height];
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, source.Handle);
        fixed (Color32* data = pixels)
        {
            Gl.ReadPixels(source.X, source.Y, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }

        for (var i = 0; i < pixels.Length; i++)
        {
            var pixel = pixels[i];
            if (pixel.A is not (0 or 255))
            {
                pixels[i] = new(Divide(pixel.R, pixel.A), Divide(pixel.G, pixel.A), Divide(pixel.B, pixel.A), pixel.A);
            }
        }

        return pixels;
    }

    /// <summary>What was drawn, at another size.</summary>
    public Color32[] Read(Framebuffer source, int width, int height)
    {
        if (source.Width == width && source.Height == height)
        {
            return Read(source);
        }

        var texture = CreateTexture();
        AllocateEmpty(texture, width, height);
        var smaller = CreateFramebuffer(texture, width, height);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source.Handle);
        Gl.BlitFramebuffer(source.X, source.Y, source.X + source.Width, source.Y + source.Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        var pixels = Read(smaller);
        Delete(smaller);
        Gl.DeleteTexture(texture);
        return pixels;
    }

    /// <summary>Makes a place to draw into a texture, with depth and stencil.</summary>
    public Framebuffer CreateFramebuffer(uint texture, int width, int height)
    {
        var handle = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, handle);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        var depth = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        Gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)width, (uint)height);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, depth);
        return new(handle, 0, 0, width, height) { DepthBuffer = depth };
    }

    public void Delete(Framebuffer framebuffer)
    {
        Gl.DeleteFramebuffer(framebuffer.Handle);
        Gl.DeleteRenderbuffer(framebuffer.DepthBuffer);
    }

    public void Dispose()
    {
        if (Current == this)
        {
            Current = null;
        }

        Gl.Dispose();
    }

    private static byte Multiply(byte part, byte alpha) => (byte)(((part * alpha) + 127) / 255);

    private static byte Divide(byte part, byte alpha) => (byte)Math.Min(255, ((part * 255) + (alpha / 2)) / alpha);
}

/// <summary>A place to draw, and which part of it the picture takes.</summary>
internal readonly record struct Framebuffer(uint Handle, int X, int Y, int Width, int Height)
{
    public uint DepthBuffer { get; init; }
}
