/*
 * Draws one moment of a battle in fixed passes: the figures' shadow map, the stored picture of the
 * stage, a dark disc under each figure, the figures themselves and their outlines. The constructor
 * takes over the stage, the camera's matrix and the meshes once. Draw reads bones and placements
 * anew in each pass over the figures. The passes share the depth of the picture and the bound
 * textures, so their order matters.
 */
using static Velmora.Benchmarks.HandWrittenShaders;

namespace Velmora.Benchmarks;

/// <summary>
/// The yardstick for the engine's picture: the same figures on the same stage, with the same passes, drawn by a page of
/// code that knows nothing but this one moment.
/// </summary>
sealed class HandWrittenBattle
{
    static readonly Vector3 sun = Vector3.Normalize(new(-0.50f, 1.0f, -0.42f)), dim = new(0.66f, 0.62f, 0.86f);

    readonly RenderTarget picture = new(Screen.Width, Screen.Height, 4);
    readonly RenderTarget stage = new(Screen.Width, Screen.Height);
    readonly RenderTarget shadows = new(1024, 1024);

    readonly HandWrittenProgram toon = new(ToonVertex, ToonFragment, "SKIN");
    readonly HandWrittenProgram line = new(LineVertex, LineFragment, "SKIN");
    readonly HandWrittenProgram depth = new(DepthVertex, DepthFragment, "SKIN");
    readonly HandWrittenProgram backdrop = new(StageVertex, StageFragment);
    readonly HandWrittenProgram disc = new(DiscVertex, DiscFragment);

    readonly DynamicMesh<EffectVertex> discs = new();
    readonly Mesh screen = Mesh.Of<EffectVertex>(
        [Corner(new(-1, -1, 0)), Corner(new(1, -1, 0)), Corner(new(1, 1, 0)), Corner(new(-1, 1, 0))],
        [0, 1, 2, 0, 2, 3]);
    readonly List<(ModelRenderer Figure, Animator Animator, Mesh Mesh)> figures = [];
    /// <summary>
    /// Room for 64 bones of three rows each, filled again for each figure in each pass. A figure
    /// with more bones would run past the end.
    /// </summary>
    readonly Vector4[] rows = new Vector4[64 * 3];
    readonly Matrix4x4 toClip, toSun;
    readonly Texture palette;

    static EffectVertex Corner(Vector3 place, float cover = 0) => new(place, new Colour(0, 0, 0, cover));

    /// <param name="empty">A picture of the stage without figures.</param>
    public HandWrittenBattle(Camera camera, List<ModelRenderer> shown, RenderTarget empty)
    {
        empty.CopyTo(stage, (0, 0), (0, 0));
        toClip = camera.ToClip;
        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Angles.Looking(-sun, Vector3.UnitZ)), out var fromSun);
        // The inverse turns world axes into those of the sun, and the scale then shrinks its view
        // to the unit range: 4 units sideways become 4 / 8 = 0.5. Nothing is shifted, so the map
        // is centred on the world's origin.
        toSun = fromSun * Matrix4x4.CreateScale(1 / 8f, 1 / 14f, 1 / 40f);
        // The first figure's texture serves for all figures, so the list must not be empty and its
        // figures must share one palette.
        palette = shown[0].material!.texture!;
        foreach (var figure in shown)
        {
            var form = figure.Part!.Fine;
            figures.Add((figure, figure.Object.Get<Animator>()!, Mesh.Of(form.Vertices, form.Indices)));
        }
    }

    /// <summary>
    /// Returns the same target at each call; the next call draws over it.
    /// </summary>
    public RenderTarget Draw()
    {
        shadows.Begin(Vector4.One);
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        Pass(depth, toSun);

        picture.Begin(Vector4.One);
        DrawStage();
        DrawDiscs();
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        toon.Set("sunVp", toSun);
        toon.Set("sun", sun);
        toon.Set("eye", new Vector3(0, 0.82f, -0.57f));
        toon.Set("dim", dim);
        toon.Set("push", 0.04f);
        toon.Set("useShadow", 1);
        toon.Set("palette", 0);
        // Unit 1 still holds the shadow map that DrawStage bound, so the stage has to be drawn
        // before this pass.
        toon.Set("shadowMap", 1);
        Pass(toon, toClip);
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Back);
        Pass(line, toClip);
        picture.Resolve();
        return picture;
    }

    void Pass(HandWrittenProgram program, in Matrix4x4 toTarget)
    {
        program.Set("vp", toTarget);
        // DrawStage leaves the stage's picture on unit 0, so the palette is bound again for each
        // pass.
        palette.Bind(0);
        foreach (var (figure, animator, mesh) in figures)
        {
            var bones = animator.SkinBones();
            for (int i = 0; i < bones.Length; i++)
            {
                var m = bones[i];
                // Each vector takes one column of the matrix, with the shift in its last place.
                // The fourth column is left out, being 0, 0, 0, 1 for a bone that only turns,
                // scales and moves. A pure move by (1, 2, 3) gives (1, 0, 0, 1), (0, 1, 0, 2), (0,
                // 0, 1, 3).
                rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
                rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
                rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
            }
            program.Set("bones", rows.AsSpan(0, bones.Length * 3));
            program.Set("model", figure.Placement.ToWorld);
            mesh.Draw();
        }
    }

    void DrawStage()
    {
        // Leads from a point of the screen back to the world and on to the shadow map, since the
        // stage is only a picture with depths and has no mesh here.
        Matrix4x4.Invert(toClip, out var toWorld);
        backdrop.Set("toSun", toWorld * toSun);
        backdrop.Set("dim", dim);
        backdrop.Set("palette", 0);
        backdrop.Set("shadowMap", 1);
        backdrop.Set("depths", 2);
        stage.Texture.Bind(0);
        shadows.Depth!.Bind(1);
        stage.Depth!.Bind(2);
        DrawState.Set(Blending.None, DepthUse.Write);
        screen.Draw();
    }

    void DrawDiscs()
    {
        const int Sides = 20;
        discs.Clear();
        // A fan of triangles, dark in the middle and clear at the rim. Edge(20) is a full turn and
        // meets Edge(0), which closes the ring.
        foreach (var (figure, _, _) in figures)
            for (int i = 0; i < Sides; i++)
                discs.AddTriangle(
                    Corner(figure.Position, 0.42f),
                    Corner(figure.Position + Edge(i)), Corner(figure.Position + Edge(i + 1)));
        discs.Upload();
        DrawState.Set(Blending.Premultiplied, DepthUse.Test);
        disc.Set("vp", toClip);
        discs.Draw();

        static Vector3 Edge(int side)
        {
            // Side 5 of 20 is a quarter turn: sin 1 and cos 0 give (0.8, 0.03, 0).
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            return new(0.8f * sin, 0.03f, 0.8f * cos);
        }
    }
}
