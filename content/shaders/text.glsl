// A glyph, and around it a ring where the label asked for one. The ring's data comes in the spare channels:
// the glyph's own part of the texture in uv1 and uv2, colour in uv3 and tangent.zw, width in normal.z.

uniform float _TexelsPerUnit;

float glyph(vec2 place)
{
    return texture(_MainTex, place).a * inside(place, uv1, uv2);
}

vec4 shade()
{
    if (normal.z <= 0.0)
        return texture(_MainTex, uv) * color;

    const int directions = 16;
    vec2 radius = normal.z * _TexelsPerUnit / vec2(textureSize(_MainTex, 0));
    float body = glyph(uv);
    float reach = body;
    for (int i = 0; i < directions; i++)
    {
        float angle = 6.2831853 * float(i) / float(directions);
        vec2 away = vec2(cos(angle), sin(angle)) * radius;
        reach = max(reach, max(glyph(uv + away), glyph(uv + away * 0.5)));
    }

    vec4 ring = vec4(uv3, tangent.zw);
    float front = body * color.a;
    float back = reach * ring.a * (1.0 - front);
    float alpha = front + back;
    return vec4((color.rgb * front + ring.rgb * back) / max(alpha, 0.0001), alpha);
}
