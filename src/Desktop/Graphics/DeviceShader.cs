/*
 * Compiles a pair of sources into a program and gives it the values of a draw call. Compile
 * creates the object, whose constructor finds the places of the fixed uniforms; Use then switches
 * to the program and sets matrices, time and material values. Texture slots are shared out by
 * agreement with the renderer: 0 is the main texture, 1 the mask's shape, and the material's other
 * textures follow from 2. Use binds only those from 2 on, and the renderer binds the first two
 * afterwards.
 */
using System.Numerics;
using Hushery.Engine;
using Raylib_cs;
using DrawCall = Hushery.Engine.DrawCall;
using Rl = Raylib_cs.Rlgl;

namespace Hushery.Desktop;

/// <summary>A shader's program on the graphics device, with the places of its values.</summary>
internal sealed unsafe class DeviceShader : DeviceResource
{
    private readonly uint program;
    private readonly int matrix, time, shapeUv, toShape;
    /// <summary>
    /// From property to uniform place. Negative places are kept too, so a name that the program
    /// lacks is looked up just once.
    /// </summary>
    private readonly Dictionary<int, int> places = [];

    private DeviceShader(uint program)
    {
        this.program = program;
        matrix = Place("toPicture");
        time = Place("time");
        shapeUv = Place("shapeUv");
        toShape = Place("toShape");
        // Uniforms are set on the program in use, so it must be enabled first. The two slots stay
        // with the program and need no setting in Use.
        Rl.EnableShader(program);
        SetInt(Place("_MainTex"), 0);
        SetInt(Place("shape"), 1);
    }

    /// <summary>Null when the device refuses the sources; it has written why.</summary>
    public static DeviceShader? Compile(string vertexSource, string fragmentSource)
    {
        using var vertex = vertexSource.ToUtf8Buffer();
        using var fragment = fragmentSource.ToUtf8Buffer();
        var program = Rl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer());
        // On failure the library answers with its own shader.
        return program == 0 || program == Rl.GetShaderIdDefault() ? null : new DeviceShader(program);
    }

    /// <summary>The same for what a mask cuts. Made when it is first needed.</summary>
    public DeviceShader? Masked { get; set; }

    /// <summary>Its pictures change by themselves.</summary>
    public bool FollowsTime => time >= 0;

    public void Use(in DrawCall call, in Matrix4x4 toPicture, float now)
    {
        Rl.EnableShader(program);
        // The library turns matrices around on their way.
        Rl.SetUniformMatrix(matrix, Matrix4x4.Transpose(toPicture));
        // A program without this uniform has place -1, which the device ignores, so no check is
        // needed here.
        SetFloat(time, now);
        if (call.Shape is { } shape)
        {
            Rl.SetUniformMatrix(toShape, Matrix4x4.Transpose(shape.ToShape));
            SetVector(shapeUv, new Vector4(shape.Uv.X, shape.Uv.Y, shape.Uv.Width, shape.Uv.Height));
        }
        var slot = 2;
        foreach (ref readonly var value in call.Material.Values)
        {
            // The main texture comes from the draw call, not from the material. Values that the
            // program doesn't use are passed over before they can take up a slot.
            if (value.Property == ShaderProperty.MainTexture || PlaceOf(value.Property) is var place && place < 0)
                continue;
            switch (value.Kind)
            {
                case MaterialValueKind.Float:
                    SetFloat(place, value.Vector.X);
                    break;
                case MaterialValueKind.Vector:
                    SetVector(place, value.Vector);
                    break;
                // A texture that isn't on the device matches no case and takes no slot. Of two
                // that are, the first gets slot 2 and the second slot 3.
                case MaterialValueKind.Texture when value.Texture?.Device is DeviceTexture texture:
                    SetInt(place, slot);
                    Rl.ActiveTextureSlot(slot++);
                    Rl.EnableTexture(texture.Id);
                    break;
            }
        }
    }

    /// <summary>
    /// The renderer stores a shader as its own Masked when the masked version can't be compiled.
    /// Freeing that one through Masked would call this method without end.
    /// </summary>
    public override void Free()
    {
        // One that the device refuses is drawn without its mask.
        if (Masked != this)
            Masked?.Free();
        Rl.UnloadShaderProgram(program);
    }

    private int PlaceOf(int property)
    {
        if (!places.TryGetValue(property, out var place))
            places.Add(property, place = Place(ShaderProperty.NameOf(property)));
        return place;
    }

    /// <summary>
    /// Gives -1 when the linked program has no active uniform of that name.
    /// </summary>
    private int Place(string name)
    {
        using var text = name.ToUtf8Buffer();
        return Rl.GetLocationUniform(program, text.AsPointer());
    }

    private static void SetInt(int place, int value) => Rl.SetUniform(place, &value, (int)ShaderUniformDataType.Int, 1);
    private static void SetFloat(int place, float value) => Rl.SetUniform(place, &value, (int)ShaderUniformDataType.Float, 1);
    private static void SetVector(int place, Vector4 value) => Rl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);
}
