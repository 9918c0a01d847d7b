// The mean of the pixels around.

vec4 shade()
{
    const int reach = 2;
    vec2 texel = 1.5 / vec2(textureSize(_MainTex, 0));
    vec4 sum = vec4(0.0);
    for (int y = -reach; y <= reach; y++)
    {
        for (int x = -reach; x <= reach; x++)
        {
            vec4 pixel = texture(_MainTex, uv + vec2(x, y) * texel);
            sum += vec4(pixel.rgb * pixel.a, pixel.a);
        }
    }
    float count = float((2 * reach + 1) * (2 * reach + 1));
    return vec4(sum.rgb / max(sum.a, 0.0001), sum.a / count) * color;
}
